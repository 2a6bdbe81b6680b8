/*
 * Turns the table of places into a tree of division records with the country at its root, and
 * looks up a district's full name straight in that table. `node` calls itself for each place from
 * the country down to the districts and hands its own id down as their `parentId`. The tree is
 * built once, when the module loads, and importers share that one object.
 */
import { COUNTRY_CODE, type DivisionItem } from '../../../src/orders/address/addressTypes'

/** Provinces, their cities and their districts, each as a code and a name. Large appliances don't reach the last two. */
const places: Record<string, Record<string, string[]>> = {
  '110000 北京市': {
    '110100 北京市': ['110101 东城区', '110102 西城区', '110105 朝阳区', '110106 丰台区', '110108 海淀区']
  },
  '310000 上海市': {
    '310100 上海市': ['310101 黄浦区', '310104 徐汇区', '310106 静安区', '310112 闵行区', '310115 浦东新区']
  },
  '320000 江苏省': {
    '320100 南京市': ['320102 玄武区', '320104 秦淮区', '320106 鼓楼区'],
    '320500 苏州市': ['320505 虎丘区', '320508 姑苏区', '320583 昆山市']
  },
  '330000 浙江省': {
    '330100 杭州市': ['330102 上城区', '330105 拱墅区', '330106 西湖区', '330108 滨江区'],
    '330200 宁波市': ['330203 海曙区', '330212 鄞州区']
  },
  '420000 湖北省': {
    '420100 武汉市': ['420102 江岸区', '420106 武昌区', '420111 洪山区'],
    '422800 恩施土家族苗族自治州': ['422801 恩施市', '422802 利川市']
  },
  '440000 广东省': {
    '440100 广州市': ['440104 越秀区', '440105 海珠区', '440106 天河区', '440113 番禺区'],
    '440300 深圳市': ['440303 罗湖区', '440304 福田区', '440305 南山区']
  },
  '510000 四川省': {
    '510100 成都市': ['510104 锦江区', '510105 青羊区', '510107 武侯区'],
    '510700 绵阳市': ['510703 涪城区', '510704 游仙区']
  },
  '540000 西藏自治区': { '540100 拉萨市': ['540102 城关区', '540103 堆龙德庆区'] },
  '650000 新疆维吾尔自治区': {
    '650100 乌鲁木齐市': ['650102 天山区', '650103 沙依巴克区'],
    '654000 伊犁哈萨克自治州': ['654002 伊宁市', '654022 察布查尔锡伯自治县']
  }
}

function node(place: string, parentId: number | null, below: object): DivisionItem {
  const [divisionCode = '', divisionName = ''] = place.split(' ')
  // The code plus one, so ids and codes must not be mixed up: 东城区 has code 110101 and id 110102,
  // which is also the code of 西城区.
  const itemId = Number(divisionCode) + 1
  // A city's districts are a plain list, so each is paired with an empty list, which ends the
  // recursion there.
  const children: [string, object][] = Array.isArray(below) ? below.map((one) => [one, []]) : Object.entries(below)
  const subDivisionList = children.map(([child, itsOwn]) => node(child, itemId, itsOwn))
  return { itemId, parentId, divisionCode, divisionName, subDivisionList }
}

export const divisionTree = [node(`${COUNTRY_CODE} 中国`, null, places)]

/** Province, city and district with blanks between them. Nothing for a district that the tree doesn't have. */
export function regionNameOf(divisionCode: string) {
  for (const [province, cities] of Object.entries(places))
    for (const [city, districts] of Object.entries(cities)) {
      // The blank after the code lets only a whole code match, so 1101 finds nothing. City codes
      // such as 110100 aren't looked at either.
      const district = districts.find((one) => one.startsWith(`${divisionCode} `))
      // 110101 gives "北京市 北京市 东城区".
      if (district) return [province, city, district].map((place) => place.split(' ')[1]).join(' ')
    }
  return undefined
}
