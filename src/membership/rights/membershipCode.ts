import { IdentityTypes } from '../../foundation/enums/IdentityEnums'
import { identityStore } from '../../shell/identity/identityStore'

const VISITOR = 4

/** Who the shopper is now, as the statistics of the partners' rights name it. */
export const membershipCode = () =>
  identityStore.plusMemberType === IdentityTypes.VISITOR ? VISITOR : identityStore.userGradeType
