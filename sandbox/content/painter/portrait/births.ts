/** Generals by the decade in which they were born, so that no son looks older than his father. */
const births: Readonly<Record<number, string>> = {
	130: "huangfusong luzhi taoqian zhujun",
	140: "chengpu chengyu dongzhuo hansui huanggai huangzhong jiaxu wangyue yanyan zhangjiao",
	150: "caimao caocao gongsunzan guosi handang huangzu jianyong jushou kongrong lijue liuyao mateng niufu sunjian tianfeng xiahoudun xiahouyuan xinpi xunyou xurong yanbaihu yuanshao zhangbao_turban zhangji zhangzhao",
	160: "bocai caohong caoren chengong dianwei dongxi gaoshun guanyu huaxiong jiangqin liru liubei lvbu menghuo mizhu pangde taishici wenchou wenpin xuchu xuhuang xunyu yanliang yanyu yuejin yujin zangba zhangfei zhanghe zhangliang zhangliao zhangren zhangxiu zhangyan zhaoyun zhoucang zhoutai zoujing",
	170: "caochun fazheng ganning guohuai guojia huangquan lidian liuye liyan lusu lvmeng machao manchong mengyou panzhang pangtong simayi sunce weiyan xushu xusheng yuantan zhouyu zhugejin",
	180: "caotai caozhen dingfeng guanping haozhao liaohua lingtong luxun maliang shia sunhuan sunquan wangping xiahoushang yuanshang zhuran zhugeliang",
	190: "caozhang dengai feiyi guansuo guanxing madai masu xiahouba zhangbao",
	200: "gongsunyuan jiangwei lukang simashi zhonghui",
};

const ages = new Map(
	Object.entries(births).flatMap(([year, names]) =>
		names
			.split(" ")
			.map((name) => [name, Math.max(0.1, (208 - Number(year)) / 82)] as const),
	),
);

/** How old somebody looks, from 0 to 1; of most people nobody knows. */
export const ageOf = (name: string): number | undefined => ages.get(name);
