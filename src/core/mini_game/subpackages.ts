import type { BundleHost, MiniGameApi } from "#framework/hosts";

/** A mini-game's host delivers each bundle as a sub-package of that name, and keeps no cache that the game could clear. */
export const subpackagesOf = (api: MiniGameApi): BundleHost => ({
	load: (name) =>
		new Promise((loaded, failed) =>
			api.loadSubpackage({
				name,
				success: () => {
					console.log("sub_package_suc");
					loaded({ name });
				},
				fail: ({ errMsg }) => {
					console.log("sub_package_faild");
					failed(new Error(errMsg));
				},
			}),
		),
	forget: () => false,
});
