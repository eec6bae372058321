/** What the notice window shows, latest first. */
export const notices = [
	{
		title: "五丈秋原 新服开启",
		content:
			"双线53服「五丈秋原」现已开启。\n新入世的主公可从新手引导开始，一路升至二十级只需一个时辰。",
	},
	{
		title: "长坂坡前、白帝城头 停服维护",
		content: "双线4服与双线52服正在维护，期间无法进入，请先在其他服务器征战。",
	},
	{
		title: "桃园结义 停止注册",
		content: "双线1服人数已满，只有已在该服拥有角色的主公可以进入。",
	},
];
