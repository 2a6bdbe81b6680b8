/*
 * Sample banks and the two-level tree of provinces and cities that a withdrawal chooses from.
 */
import type { BankDistrictNode } from '../../../src/distribution/wallet/withdrawal/AreaPickerStore'
import type { Bank } from '../../../src/distribution/wallet/withdrawal/WithDrawalStore'

export const banks: Bank[] = ['华江银行', '四海银行', '东岳商业银行', '南粤农商银行', '长风银行', '滨海发展银行'].map(
  (bankName, place) => ({ id: place + 1, bankName })
)

const cities = {
  北京市: ['北京市'],
  上海市: ['上海市'],
  广东省: ['广州市', '深圳市', '佛山市', '东莞市', '珠海市', '惠州市', '汕头市', '湛江市'],
  浙江省: ['杭州市', '宁波市', '温州市', '绍兴市'],
  江苏省: ['南京市', '苏州市', '无锡市'],
  四川省: ['成都市', '绵阳市'],
  湖北省: ['武汉市', '宜昌市'],
  山东省: ['济南市', '青岛市'],
  西藏自治区: ['拉萨市']
}

/** The pay service has ids of its own, which are not those of delivery addresses. */
export const bankDistricts: BankDistrictNode[] = Object.entries(cities).map(([name, names], place) => {
  // Provinces get hundreds and their cities the numbers after: 广东省 is third, so it has 300 and 深圳市
  // 302. More than 99 cities would run into the next province.
  const id = (place + 1) * 100
  return { id, name, children: names.map((city, cityPlace) => ({ id: id + cityPlace + 1, name: city })) }
})
