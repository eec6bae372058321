import { BUNDLE_TYPE, BUNDLE_FILE_NAME as FILE } from "#core/enum/TypeEnum";

/** Bundles by the first folder of a path; what stands nowhere is built in. */
const ROOTS: Readonly<Record<string, BUNDLE_TYPE>> = {
	[FILE.ANIM_ROOT]: BUNDLE_TYPE.RES_BUNDLE,
	[FILE.EFFECT_ROOT]: BUNDLE_TYPE.RES_BUNDLE,
	[FILE.IMAGE_ROOT]: BUNDLE_TYPE.RES_BUNDLE,
	[FILE.ENTER_EFFECT_ROOT]: BUNDLE_TYPE.ICON_BUNDLE,
};

const inBundle = (
	root: string,
	bundle: BUNDLE_TYPE,
	folders: readonly string[],
) => folders.map((folder) => [`${root}/${folder}`, bundle] as const);

/** Folders that lie in another bundle than their root. */
const FOLDERS: ReadonlyMap<string, BUNDLE_TYPE> = new Map([
	...inBundle(FILE.EFFECT_ROOT, BUNDLE_TYPE.BATTLE_BUNDLE, [
		FILE.EFF_BATTLE,
		FILE.EFF_BATTLE_GROUP,
		FILE.EFF_LOADING,
	]),
	...inBundle(FILE.IMAGE_ROOT, BUNDLE_TYPE.BATTLE_BUNDLE, [
		FILE.IMAGE_BATTLE_BG,
		FILE.IMAGE_BATTLE_SKILL,
	]),
	...inBundle(FILE.IMAGE_ROOT, BUNDLE_TYPE.ICON_BUNDLE, [
		FILE.IMAGE_GENERAL,
		FILE.IMAGE_ITEM,
		FILE.IMAGE_SKILL_ICON,
		FILE.IMAGE_MENU_ICON,
		FILE.IMAGE_COMMON_ICON,
		FILE.EXCLUSIVE_WEAPONICON,
		FILE.EXCLUSIVE_WEAPONNAME,
		FILE.EXWEAPON,
		FILE.IMAGE_RESTYPE,
	]),
]);

/** The bundle that holds a resource path. */
export function getBundleName(path: string): BUNDLE_TYPE {
	const [root = "", folder, ...rest] = path.split("/");
	const special = rest.length ? FOLDERS.get(`${root}/${folder}`) : undefined;
	return special ?? ROOTS[root] ?? BUNDLE_TYPE.RESOURCES;
}
