import { loginStore } from '../../shell/login/loginStore'

/** The refund service names the user in its addresses. It refuses the "-1" that stands for a visitor. */
const VISITOR = '-1'

export const askUserCode = async () => (await loginStore.checkLogin())?.userInfo.userCode || VISITOR

/** For a change: whoever has pressed. To ask the host might mean to wait for the next user's sign-in. */
export const userCodeAtPress = () => loginStore.userInfo?.userCode || VISITOR
