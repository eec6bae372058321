/*
 * Lets the player write to customer service and shows the contact lines that suit the channel. On
 * load the two contact rows get their texts and the send button is tied to the text boxes. Sending
 * checks the pause, the title and the content, posts the request together with server and role,
 * and tells the player how it went. The time of the last request is shared by all windows of the
 * class, so opening a new one does not shorten the pause.
 */
import { UrlConfig } from "#core/config/UrlConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { readyWhile } from "#core/look/readyWhile";
import { SDKMgr } from "#core/manager/SDKMgr";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { EditBox } from "#engine/EditBox";
import { report } from "#engine/fault";
import { Label } from "#engine/Label";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { lang } from "#static_data/lang";
import { toast, warn } from "#utils/ui";

/** Milliseconds between two requests. */
const PAUSE = 60_000;

/**
 * Language keys by place: the first for the row contact1, the second for contact2.
 */
type Keys = readonly [first: string, second: string];
const APP_STORE: Keys = [
	"customer.service.contact.appstore.0",
	"customer.service.contact.appstore.1",
];
const OPERATOR: Keys = [
	"customer.service.contact3",
	"customer.service.contact4",
];
const OF_CHANNELS: Readonly<Record<string, Keys>> = {
	[ChannelEnum.TW]: [
		"customer.service.tw.contact1",
		"customer.service.tw.contact2",
	],
	[ChannelEnum.TWJOLBRIX]: [
		"customer.service.jolbrix.contact1",
		"customer.service.jolbrix.contact2",
	],
};
/** Channels with a service of their own. */
const WITHOUT_TEXTS: readonly string[] = [
	ChannelEnum.MAVOALI,
	ChannelEnum.SNORVELUC,
	ChannelEnum.MAVOBILIBILI,
	ChannelEnum.MAVOHTC,
	ChannelEnum.MAVOXIAOMI,
];
/**
 * Here the whole contact rows are hidden, while the channels above lose only the text label in
 * them.
 */
const WITHOUT_ROWS: readonly string[] = [ChannelEnum.TOBRIN, ChannelEnum.PLORN];

/** Sends a written request to customer service. */
export class CustomerServiceView extends PopView {
	/** When the last request went out, whichever window sent it. */
	private static sentAt = Number.NEGATIVE_INFINITY;

	override onLoad(): void {
		this.node.part("bg/btn_send", Button).onClick(() => void this.send());
		const boxes = this.node.all(EditBox);
		// Every text box in the window counts, so a single empty one makes the condition fail.
		readyWhile(this.node, "btn_send", () => boxes.every(({ text }) => text));
		const { platform } = app.server;
		const keys = contactsOf(platform);
		for (const [i, row] of this.contacts.entries()) {
			const label = row.part("text", Label);
			// Without keys for the channel the label keeps the text it already has.
			if (keys) label.text = lang(keys[i] ?? "");
			label.node.active = !WITHOUT_TEXTS.includes(platform);
		}
	}

	override start(): void {
		if (WITHOUT_ROWS.includes(app.server.platform))
			for (const row of this.contacts) row.active = false;
	}

	private get contacts() {
		return ["contact1", "contact2"].map((name) => this.node.need(`bg/${name}`));
	}

	/** 1 to 3. */
	private get kind(): number {
		const { toggles } = this.node.part("bg/kinds", ToggleGroup);
		// With no toggle on, findIndex gives -1, which is raised to 0, so the kind is 1. With the
		// second one on, the index 1 gives kind 2.
		return (
			Math.max(
				0,
				toggles.findIndex(({ isOn }) => isOn),
			) + 1
		);
	}

	private async send(): Promise<void> {
		const title = this.node.part("bg/title_txt", EditBox).text;
		const content = this.node.part("bg/content_txt", EditBox).text;
		// The first reason that applies is the one told. With title and content both filled the
		// last branch yields false, and the request goes out. Before the first request sentAt is
		// minus infinity, so the pause cannot apply.
		const refusal =
			clock.now < CustomerServiceView.sentAt + PAUSE
				? "mobile.bind.error6"
				: !title
					? "customer.service.input.title"
					: !content && "customer.service.input.content";
		if (refusal) {
			warn(lang(refusal));
			return;
		}
		// Set before waiting for the reply, so a second tap during the request is refused. A
		// request that fails uses up the pause too.
		CustomerServiceView.sentAt = clock.now;
		if (await post(this.kind, title, content))
			toast(lang("customer.service.send.suc"));
		else warn(lang("customer.service.send.fail"));
	}
}

function contactsOf(platform: string): Keys | undefined {
	const sdk = SDKMgr.instance;
	// This comes before the table, so an app store's texts win over those of the platform.
	if (sdk.isAppStore()) return APP_STORE;
	return OF_CHANNELS[platform] ?? (sdk.isDovi() ? OPERATOR : undefined);
}

async function post(
	group: number,
	title: string,
	content: string,
): Promise<boolean> {
	const { server, role } = app;
	try {
		await http.post(UrlConfig.FADEBACK_URL, {
			group,
			serverid: server.ident,
			rolename: role.account?.acc_name ?? "",
			title,
			content,
			domain: server.host,
			mix_serverid: server.mix_serverid ?? "",
		});
		return true;
	} catch (error) {
		// It was received, whatever came back.
		if (error instanceof SyntaxError) return true;
		report("writing to customer service", error);
		return false;
	}
}
