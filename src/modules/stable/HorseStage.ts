/*
 * Draws a horse with its title, stars, experience and light, and plays one effect for a step and
 * one for a rush when asked. The horse comes from the caller, while the buff is read from the
 * role's stable. When the buff's countdown ends, that part is drawn again without a new call of
 * show.
 */
import type { HorseData } from "#cache/stable/HorseData";
import { MavoPath } from "#config/MavoPath";
import { Countdown } from "#core/look/Countdown";
import { Stars } from "#core/look/Stars";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { MathUtil } from "#utils/MathUtil";

/** A horse on its pasture: name, step, stars, experience, and the light around it. */
export class HorseStage extends Component {
	override onLoad(): void {
		// Set once on loading, as the same two nodes play their effects again and again.
		for (const effect of [this.rushEffect, this.stepEffect])
			effect.onFinish(() => effect.stop());
	}

	show(horse: HorseData): void {
		const { node } = this;
		const { order } = app.staticData.horseBloodJson.findItem(horse.blood) ?? {};
		node.part("horse", EffectNode).path = horse.atlas;
		node.part("title/blood", Sprite).path =
			`${MavoPath.STABLE}ui_horsename_${order}`;
		node.part("title/step", Sprite).path =
			`${MavoPath.STABLE}ui_order_${horse.level}`;
		node.need("full").active = horse.isFinished;
		node.part("growth/stars", Stars).show(horse.starLv, horse.row.star);
		node.need("growth").active = !horse.isShowLock();
		this.drawExp(horse);
		this.drawBuff(horse);
	}

	playStepUp(): void {
		this.stepEffect.play();
	}

	playRush(): void {
		const effect = this.rushEffect;
		// A rush that is still playing goes on undisturbed; a new one, with its effect picked by
		// chance, starts only after it.
		if (effect.isPlaying) return;
		effect.path = MavoPath.HORSE_UI + MathUtil.pick(["QT164", "QT166"]);
		effect.play();
	}

	private get rushEffect(): EffectNode {
		return this.node.part("rush", EffectNode);
	}

	private get stepEffect(): EffectNode {
		return this.node.part("stepUp", EffectNode);
	}

	/**
	 * With 250 experience and 100 for a star the bar shows 50 of 100. At the highest star there is
	 * nothing left to fill, so the bar is full and carries a text.
	 */
	private drawExp({ exp, row, isMaxStar }: HorseData): void {
		const bar = this.node.part("growth/exp", ProgressBar);
		if (isMaxStar) {
			bar.progress = 1;
			this.node.part("growth/exp/label", Label).text =
				lang("horse.info.text52");
		} else bar.show(exp % row.starExp, row.starExp);
	}

	private drawBuff(horse: HorseData): void {
		const { stable } = app.role;
		// The parameter counts in hundredths: 150 gives a strength of 1.5.
		const strength = stable.getBuffParamById(stable.buffId) / 100;
		const isOn = stable.buffLeftTime > 0 && strength > 0;
		const label = this.node.part("buff", Countdown);
		label.node.active = isOn;
		// The time left is read from the stable again and again, so a buff that is prolonged
		// meanwhile is counted correctly.
		label.run(() => stable.buffLeftTime, {
			format: (seconds) =>
				lang("horse.info.text92", strength, DateTimeUtil.downTime(seconds)),
			onEnd: () => this.drawBuff(horse),
		});
		// A running buff lights only the horse whose blood equals the buff's id, and that light
		// goes before the one for training. With neither, the path is empty.
		const isInspiring = isOn && stable.buffId === horse.blood;
		const light = isInspiring ? "QT176" : horse.isTrain && "QT168";
		this.node.part("light", EffectNode).path = light
			? MavoPath.HORSE_UI + light
			: "";
	}
}
