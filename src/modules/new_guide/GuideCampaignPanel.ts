import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ViewEnum } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { onTap } from "#engine/tap";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Highlight } from "./Highlight";

/** Explains a battle that stands still meanwhile; a tap lets it go on. */
export class GuideCampaignPanel extends ViewBase {
	override viewType: ViewEnum = ViewEnum.GUIDE;
	text = "";
	/** The army that is spoken of. */
	private army: SceneNode | null = null;

	override init(army: SceneNode | null = null): void {
		this.army = army;
	}

	override onLoad(): void {
		const { node, army } = this;
		app.guide.playTeacherAni(node.need("talkBg/standing/teacher"));
		node.part("talkBg/descLb", RichText).text = this.text;
		const light = node.part("light", Highlight);
		light.node.active = army !== null;
		light.follow(army);
		if (army) this.showTips(true);
		onTap(node.need("bg"), () => this.close());
	}

	/** The battle shows the army's figures above it, or takes them back. */
	private showTips(is_change: boolean): void {
		const target = this.node.need("light");
		events.emit(EventEnum.GUIDE_CHANGE_BATTLE_TIPS, { is_change, target });
	}

	private close(): void {
		if (this.army) this.showTips(false);
		this.disposeSelf();
		events.emit(EventEnum.GUIDE_CAMPAIGN_FINISH);
		app.guide.doNextGuide();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_GUIDE_CAMPAIGN1_PANEL]: GuideCampaignPanel;
		[V.NEW_GUIDE_CAMPAIGN2_PANEL]: GuideCampaignPanel;
		[V.NEW_GUIDE_CAMPAIGN3_PANEL]: GuideCampaignPanel;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The tutorial wants an army's figures on this node, or gives them back. */
		[EventEnum.GUIDE_CHANGE_BATTLE_TIPS]: {
			readonly is_change: boolean;
			readonly target: SceneNode;
		};
	}
}
