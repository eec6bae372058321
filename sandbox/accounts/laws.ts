/**
 * Holds the privacy terms and the user agreement as plain data and maps paths to them. The common
 * endpoints make one route for each key of that map, so adding a path here also publishes it on
 * the sites of maker and operator.
 */
interface Law {
	readonly title: string;
	readonly opening: string;
	/** Each a title and its lines. */
	readonly sections: readonly (readonly [string, ...string[]])[];
}

/**
 * Two paths share this text, so an edit shows on both.
 */
const privacy: Law = {
	title: "隐私协议",
	opening:
		"本协议说明试玩世界会记录哪些信息、保存在哪里、如何删除。所有数据都只保存在运行试玩世界的这台电脑上。",
	sections: [
		[
			"我们记录什么",
			"账号名，以及经过加密处理、无法还原的密码。",
			"您进入过的服务器，和您在各服务器上的角色名与等级。",
			"您在游戏中的进度与设置。",
		],
		[
			"保存在您设备上的信息",
			"浏览器会记住您的账号名、音量等设置，方便下次登录。",
			"登录凭证以加密形式保存，密钥无法导出；浏览器不支持时则不保存。",
		],
		[
			"我们不做什么",
			"不收集真实姓名、位置、通讯录等信息，也不向任何第三方提供数据。",
		],
		[
			"如何删除",
			"删除项目目录下的 .sandbox 文件夹，即可清除全部账号与进度；在浏览器中清除本站数据，即可清除设备上的信息。",
		],
	],
};

const agreement: Law = {
	title: "用户协议",
	opening: "欢迎来到三国乱世。进入游戏前，请阅读以下约定。",
	sections: [
		[
			"账号",
			"请妥善保管您的账号与密码。游客账号只在登录过的设备上有效，建议及时注册。",
		],
		[
			"公平游戏",
			"请勿使用外挂、脚本或利用漏洞牟利。",
			"角色名与聊天内容请文明友善，不得含有违法或侮辱他人的文字。",
		],
		[
			"元宝与礼包",
			"试玩世界中的充值不产生任何费用，所得元宝仅可在游戏内使用。",
		],
		["健康游戏", "适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。"],
	],
};

/** By the path below the service's address. */
export const laws: Readonly<Record<string, Law>> = {
	"/about/privacy_policy.html": privacy,
	"/about/hwysbh.html": privacy,
	"/about/regxy.html": agreement,
};
