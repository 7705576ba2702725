/*
 * Shows a banner whose counter and bar run from the previous value to the current one.
 * ShowNotification first sets the starting state, then puts its tweens between FadeIn and
 * StayAndHide of the base view.
 */
#include "ui/notifications/ProgressBarNotificationView.h"

#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "ui/effects/CounterTweenExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressBarNotificationView, BannerNotificationView, ProgressText, Slider, SliderFill,
	SliderBackground)

namespace {

void Tint(Image& image, const Gradient& gradient)
{
	// Only the first and the last key count; a single key gives both ends the same colour, and no
	// keys leave the image as it is.
	if (!gradient.ColorKeys.IsEmpty())
		image.SetColors(gradient.ColorKeys[0].Color, gradient.ColorKeys[gradient.ColorKeys.Count() - 1].Color);
}

} // namespace

void ProgressBarNotificationView::ShowNotification()
{
	const ProgressBarNotificationViewModel& shown = *ViewModel();
	// Copies the maximum, because the counter still calls this after the method has returned.
	auto textOf = [max = shown.MaxValue](int value) { return Format("{0}/{1}", value, max); };
	ProgressText->Text = textOf(shown.PreviousValue);
	Slider->MaxValue = static_cast<float>(shown.MaxValue);
	Slider->SetValue(static_cast<float>(shown.PreviousValue));
	Tint(*SliderFill, shown.SliderFillGradient);
	Tint(*SliderBackground, shown.SliderBackgroundGradient);

	FadeIn()
		.Append(CounterTweenExtensions::DOCounter(*ProgressText, shown.PreviousValue, shown.CurrentValue, 0.7f, textOf))
		.Join(Tween::To(*Slider, &Slider::Value, &Slider::SetValue, static_cast<float>(shown.CurrentValue), 0.9f));
	StayAndHide();
}

} // namespace rooftop
