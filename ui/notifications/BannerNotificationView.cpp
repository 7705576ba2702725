/*
 * Runs the part of a notification that banners share: fade in, stay, fade out, then report that it
 * is hidden. FadeIn fills the banner from its view model and returns the sequence, so that a
 * derived view can append its own steps before it calls StayAndHide. The steps share _sequence,
 * which FadeIn and Hide each replace.
 */
#include "ui/notifications/BannerNotificationView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "studio/tweens/TweenUtility.h"
#include "ui/notifications/TextNotificationViewModel.h"

namespace rooftop {

DESCRIBE_DERIVED(BannerNotificationView, ViewBase, MissionIcon, ColoredImages, NotificationLabel, ColoredTexts,
	HorizontalLayoutGroup)

TextNotificationViewModel& BannerNotificationView::Banner() const
{
	return static_cast<TextNotificationViewModel&>(*_viewModel);
}

Sequence& BannerNotificationView::FadeIn()
{
	for (const Ref<Image>& image : ColoredImages)
		image->Color = Banner().MainColor;
	for (const Ref<Label>& text : ColoredTexts)
		text->Color = Banner().TextColor;
	MissionIcon->Sprite = Banner().MissionIcon;
	NotificationLabel->SetTerm(Banner().NotificationLabel);
	HorizontalLayoutGroup->Rebuild(); // before the first frame that shows the new text

	_sequence.Kill();
	_sequence = Sequence::Create();
	_sequence.SetTarget(*this);
	// Starts from invisible even if an earlier fade was stopped halfway.
	CanvasGroup->Opacity = 0;
	return _sequence.Append(TweenUtility::FadeTo(*CanvasGroup, 1, FadeTime));
}

void BannerNotificationView::StayAndHide()
{
	_sequence.Pause(ActiveDurationTime).Call([this] { Hide(); });
}

void BannerNotificationView::Hide()
{
	_sequence.Kill();
	// Fades out from full opacity, wherever the stopped sequence had left it.
	CanvasGroup->Opacity = 1;
	_sequence = Sequence::Create();
	_sequence.Append(TweenUtility::FadeTo(*CanvasGroup, 0, FadeTime)).Call([this] {
		Banner().NotificationHidden.Execute();
	});
	_sequence.SetTarget(*this);
}

} // namespace rooftop
