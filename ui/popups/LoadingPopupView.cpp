/*
 * Shows the loading screen at once, without a fade, and moves its progress bar smoothly. Show fits
 * the splash picture to the canvas each time before it activates the object. The setters place
 * logos and bar, while MoveProgress runs as a flow of its own in _progress.
 */
#include "ui/popups/LoadingPopupView.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Slider.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Screen.h"

namespace rooftop {

DESCRIBE_DERIVED(LoadingPopupView, ViewBase, LogoRoot, ProgressBarRoot, Splash, Logo, AdditionalLogo,
	ProgressBar)

namespace {

constexpr float SplashAspect = 16.0f / 9;
constexpr float MoveTime = 0.1f;

void Shift(Rectangle& part, Vector2 offset) { part.SetPosition(part.Position() + offset); }

} // namespace

void LoadingPopupView::SetAdditionalLogoImage(const SpriteAssetId& sprite)
{
	const bool isShown = !sprite.IsMissingOrEmpty();
	// Without a sprite the logo is hidden and keeps its old picture.
	AdditionalLogo->Object().SetActive(isShown);
	if (isShown)
		AdditionalLogo->Sprite = sprite;
}

void LoadingPopupView::SetLogoOffset(Vector2 offset) { Shift(*LogoRoot, offset); }
void LoadingPopupView::SetProgressBarOffset(Vector2 offset) { Shift(*ProgressBarRoot, offset); }
void LoadingPopupView::SetAdditionalLogoOffset(Vector2 offset) { Shift(AdditionalLogo->Area(), offset); }
// Replaces the size, so unlike the offsets it doesn't add up.
void LoadingPopupView::SetAdditionalLogoSize(Vector2 size) { AdditionalLogo->Area().SetSizeDelta(size); }

void LoadingPopupView::Show(const CompleteAction& onComplete)
{
	FitSplash();
	Object().SetActive(true);
	if (onComplete)
		onComplete();
}

void LoadingPopupView::Hide(const CompleteAction& onComplete)
{
	Object().SetActive(false);
	if (onComplete)
		onComplete();
}

// The picture covers the whole canvas and keeps its shape. What is too much is cut off evenly on both sides.
void LoadingPopupView::FitSplash()
{
	const Vector2 canvas = Canvas::FindAbove(Object())->Area().Size();
	Rectangle& splash = Splash->Area();
	if (Screen::Current().AspectRatio() >= SplashAspect)
	{
		splash.SetAnchors({0, 0.5f}, {1, 0.5f});
		// Full width, height from the shape: a canvas of 2400 x 1080 gives a height of 1350, so
		// 135 is cut off above and below.
		splash.SetSizeDelta({0, canvas.x / SplashAspect});
	}
	else
	{
		splash.SetAnchors({0.5f, 0}, {0.5f, 1});
		// Full height, width from the shape: a canvas of 1440 x 1080 gives a width of 1920, so 240
		// is cut off left and right.
		splash.SetSizeDelta({canvas.y * SplashAspect, 0});
	}
}

void LoadingPopupView::OnUpdateProgress(float value, float delayBefore, float delayAfter)
{
	_progress.Start(MoveProgress(value, delayBefore, delayAfter));
}

Flow<> LoadingPopupView::MoveProgress(float value, float delayBefore, float delayAfter)
{
	co_await Seconds(delayBefore);
	const Clock& clock = FrameLoop::Current().Time();
	// Read after the delay, so the move begins where the bar stands then.
	const float start = ProgressBar->Value();
	const double startTime = clock.Time();
	while (clock.Time() < startTime + MoveTime)
	{
		const float part = static_cast<float>(clock.Time() - startTime) / MoveTime;
		// From 0.2 to 0.6 the bar stands at 0.4 after 0.05 seconds, half of MoveTime.
		ProgressBar->SetValue(start + (value - start) * part);
		co_await NextFrame();
	}
	// The loop ends before part reaches 1, so the exact value is set here.
	ProgressBar->SetValue(value);
	co_await Seconds(delayAfter);
}

} // namespace rooftop
