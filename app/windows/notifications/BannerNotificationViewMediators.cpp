/*
 * Fills a banner's view model from the look in the payload, gets a view for it and tells it to
 * show itself. The banner's own hidden event or a call from outside ends it through `Hide`, which
 * gives the view back and then tells the listeners. `SetPayload` has to come before `Show`,
 * because `Show` dereferences the look that the payload points to.
 */
#include "app/windows/notifications/BannerNotificationViewMediators.h"

#include "game/core/IAssetDatabase.h"
#include "metagame/info/IProgressBarNotificationViewInfo.h"
#include "metagame/info/ITextNotificationViewInfo.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "ui/core/ViewBase.h"
#include "ui/notifications/ProgressBarNotificationViewModel.h"
#include "ui/views/INotificationViewFactory.h"

namespace rooftop {

template<class Banner>
void BannerNotificationViewMediator::Start(std::shared_ptr<Banner> banner, const INotificationViewInfo& look)
{
	Fill(*banner, look);
	_view = _views.Get(banner);
	// Listens before the banner is told to show, so that one which ends at once is still heard.
	_end = banner->NotificationHidden.Subscribe([this] { Hide(); });
	banner->ShowNotification.Execute();
}

void BannerNotificationViewMediator::Fill(TextNotificationViewModel& banner, const INotificationViewInfo& look) const
{
	banner.MainColor = look.MainColor;
	banner.TextColor = look.TextColor;
	banner.MissionIcon = _assets.GetSprite(look.MissionIconId);
	banner.NotificationLabel = look.NotificationLocalizationId;
}

void BannerNotificationViewMediator::Hide()
{
	_end = {};
	// `_view` is emptied before the release, so a second `Hide` doesn't hand the same view back.
	_views.Release(std::exchange(_view, {}));
	// Comes last: a listener may show the next notification right here, and the view has to be
	// free by then.
	OnNotificationHidden.Raise(*this);
}

void TextNotificationViewMediator::SetPayload(const INotificationPayload& payload)
{
	_payload = PayloadAs<TextNotificationPayload>(payload);
}

void TextNotificationViewMediator::Show()
{
	Start(std::make_shared<TextNotificationViewModel>(), *_payload.NotificationViewInfo);
}

void ProgressBarNotificationViewMediator::SetPayload(const INotificationPayload& payload)
{
	_payload = PayloadAs<ProgressBarNotificationPayload>(payload);
}

void ProgressBarNotificationViewMediator::Show()
{
	// With level 5 required, level 4 ends here without a view and level 5 shows the bar. `Hide`
	// still raises the event, without which the queue would wait for this notification for ever.
	if (_campaign.CurrentLevel() < _payload.CampaignLevelRequired)
		return Hide();
	const IProgressBarNotificationViewInfo& look = *_payload.NotificationViewInfo;
	auto banner = std::make_shared<ProgressBarNotificationViewModel>();
	banner->PreviousValue = _payload.PreviousValue;
	banner->CurrentValue = _payload.CurrentValue;
	banner->MaxValue = _payload.MaxValue;
	banner->SliderFillGradient = look.SliderFillGradient;
	banner->SliderBackgroundGradient = look.SliderBackgroundGradient;
	Start(std::move(banner), look);
}

} // namespace rooftop
