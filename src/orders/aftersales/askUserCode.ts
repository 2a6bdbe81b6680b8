import { loginStore } from '../../shell/login/loginStore'

/** The refund service names the user in its addresses. It refuses the "-1" that stands for a visitor. */
export const askUserCode = async () => (await loginStore.checkLogin())?.userInfo.userCode || '-1'
