import { CommonTips } from "#core/common/CommonTips";
import { GoodsTips } from "#core/common/GoodsTips";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { platformStorage } from "#framework/PlatformStorage";
import { getBundleName } from "./bundles";
import type { CostInfoData } from "./CostInfoData";
import { Goods } from "./Goods";
import { getTipsPfb } from "./goodsTips";
import { Jumps } from "./Jumps";
import { Pictures } from "./Pictures";

/** Milliseconds between the steps of a screen that builds up piece by piece. */
const SHORT_REST = 60;

/** What views need to show goods, pictures and ways: one door to the classes behind it. */
export class StaticDataUtil {
	/** Folders of the season's pictures, by the season of the game calendar. */
	static readonly SEASON = ["spring", "summer", "autumn", "winter"] as const;

	static readonly getCostInfo = Goods.getCostInfo;
	static readonly getCostInfoNew = Goods.getCostInfoNew;
	static readonly getActivityCostData = Goods.getActivityCostData;
	static readonly getRewardIconPathAndNameAndCount =
		Goods.getRewardIconPathAndNameAndCount;
	static readonly getIconFile = Goods.getIconFile;
	static readonly getQualityByType = Goods.getQualityByType;
	static readonly getEtchName = Goods.getEtchName;
	static readonly getResourceNum = Goods.getResourceNum;
	static readonly getMaterialNumById = Goods.getMaterialNumById;
	static readonly getIsRes = Goods.getIsRes;
	static readonly getIsMaterial = Goods.getIsMaterial;
	static readonly getSimpleData = Goods.getSimpleData;
	static readonly getResTypeValue = Goods.getResTypeValue;
	static readonly getTipsPfb = getTipsPfb;

	static readonly forwardToUI = Jumps.forwardToUI;
	static readonly _gotoKey = Jumps._gotoKey;

	static readonly showAsyncImage = Pictures.showAsyncImage;
	static readonly playAsyncAni = Pictures.playAsyncAni;
	static readonly playPlistAsyncAni = Pictures.playPlistAsyncAni;
	static readonly playSpineAni = Pictures.playSpineAni;
	/** Effects come with their frames, so nothing has to be loaded before. */
	static readonly showAniWithLoadRes = Pictures.playAsyncAni;
	static readonly setGray = Pictures.setGray;
	static readonly createRichTextCallBack = Pictures.createRichTextCallBack;
	static readonly getBundleName = getBundleName;

	/** Lets a tap on the node explain these goods, unless the node has tips of another kind. */
	static registTipsByCostInfo(goods: CostInfoData, node: SceneNode): void {
		const known = node.get(CommonTips);
		if (known && !(known instanceof GoodsTips)) return;
		if (known || getTipsPfb(goods.type, goods.ident))
			node.ensure(GoodsTips).goods = goods;
	}

	/** Waits so many milliseconds; gives nothing when the node has gone meanwhile. */
	static sleepForFrame(
		node: { readonly isValid: boolean },
		ms = SHORT_REST,
	): Promise<number | undefined> {
		return new Promise((resolve) =>
			clock.after(ms, () => resolve(node.isValid ? ms : undefined)),
		);
	}

	/** Remembers a value for this account alone. */
	static setLocalStorage(key: string, value: string | number): void {
		platformStorage.set(app.role.accId + key, String(value));
	}

	static getLocalStorage(key: string): string | null {
		return platformStorage.get(app.role.accId + key);
	}

	/** The colour of a table's "0x33ccff". */
	static strToColor(text: string): number {
		return Number(text);
	}
}
