/*
 * Both functions read `goods` at each call, so setting the field is enough; without goods there is
 * no prefab and no parameters.
 */
import type { CostInfoData } from "#utils/CostInfoData";
import { getTipsPfb } from "#utils/goodsTips";
import { CommonTips } from "./CommonTips";

/** Explains the goods that its node shows now. */
export class GoodsTips extends CommonTips {
	goods: CostInfoData | null = null;

	override pfbFun = () =>
		this.goods && getTipsPfb(this.goods.type, this.goods.ident);

	override paramFun = () =>
		this.goods ? [this.goods.type, this.goods.ident, this.goods.num] : [];
}
