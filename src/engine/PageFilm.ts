const COVER: Partial<CSSStyleDeclaration> = {
	position: "fixed",
	inset: "0",
	width: "100%",
	height: "100%",
	background: "#000",
};
const CORNER: Partial<CSSStyleDeclaration> = {
	position: "fixed",
	top: "24px",
	right: "24px",
	padding: "10px 22px",
	border: "1px solid #9a7440",
	borderRadius: "4px",
	background: "#1b1210cc",
	color: "#ffffcc",
	font: "20px WenKai, sans-serif",
};

/** A film over the whole page, and a button that ends it. */
export class PageFilm {
	private readonly video = document.createElement("video");
	private readonly button = document.createElement("button");

	/** `onEnd` comes once, with whether there was a film to see: it is over, was skipped, or can't be had. */
	constructor(
		address: string,
		skip: string,
		onEnd: (wasThere: boolean) => void,
	) {
		const { video, button } = this;
		Object.assign(video.style, COVER);
		Object.assign(button.style, CORNER);
		const end = (wasThere: boolean) => {
			if (!video.isConnected) return;
			this.close();
			onEnd(wasThere);
		};
		button.textContent = skip;
		button.onclick = video.onended = () => end(true);
		video.onerror = () => end(false);
		document.body.append(video, button);
		video.src = address;
		video.play().catch(() => end(false));
	}

	close(): void {
		this.video.remove();
		this.button.remove();
		// Without an address the browser stops loading.
		this.video.removeAttribute("src");
		this.video.load();
	}
}
