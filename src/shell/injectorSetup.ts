// Each of these fills its injection point when it loads. The login's is filled before any view opens.
import '../foundation/inject/EnvImpl'
import '../foundation/storage/StorageImpl'
import '../foundation/inject/HttpImpl'
import '../foundation/inject/HintImpl'
import '../foundation/inject/ShareImpl'
import '../foundation/inject/PayImpl'
import '../foundation/inject/ImageUploadImpl'
