/*
 * Mediators for two kinds of banner, a text and a progress bar, with the payloads they take. The
 * shared base holds the view and the subscription that ends it, while the derived classes keep a
 * typed copy of their payload and build the matching view model. That model then goes through
 * `Start`, and both kinds end in `Hide`.
 */
#pragma once

#include "app/windows/notifications/INotificationMediator.h"
#include "base/Ref.h"
#include "base/events/Subscription.h"

#include <memory>

namespace rooftop {

class IAssetDatabase;
class ICampaignLevelProvider;
class INotificationViewFactory;
class ViewBase;
struct INotificationViewInfo;
struct IProgressBarNotificationViewInfo;
struct ITextNotificationViewInfo;
struct TextNotificationViewModel;

struct TextNotificationPayload final : INotificationPayload
{
	// Not owned. Copies of the payload share the pointer, so the info has to live until the banner
	// has been shown, and null isn't allowed by then.
	const ITextNotificationViewInfo* NotificationViewInfo = nullptr;
};

// A bar that moves from one value to the next. It only shows from a level of the campaign on.
struct ProgressBarNotificationPayload final : INotificationPayload
{
	const IProgressBarNotificationViewInfo* NotificationViewInfo = nullptr;
	int PreviousValue = 0;
	int CurrentValue = 0;
	int MaxValue = 0;
	// The lowest level at which the bar shows; reaching it exactly is enough.
	int CampaignLevelRequired = 0;
};

// A banner with a picture and a text.
class BannerNotificationViewMediator : public INotificationMediator
{
public:
	// Also works when nothing was started, which is how the progress bar skips itself.
	void Hide() override;

protected:
	BannerNotificationViewMediator(const IAssetDatabase& assets, INotificationViewFactory& views)
		: _assets(assets), _views(views) {}

	// The body is in the .cpp file, so calls belong there too. `Banner` has to be a
	// `TextNotificationViewModel` or derive from it, since `Fill` takes one.
	template<class Banner>
	void Start(std::shared_ptr<Banner> banner, const INotificationViewInfo& look);

private:
	void Fill(TextNotificationViewModel& banner, const INotificationViewInfo& look) const;

	const IAssetDatabase& _assets;
	INotificationViewFactory& _views;
	// Held from `Start` to `Hide`, and empty otherwise.
	Ref<ViewBase> _view;
	Subscription _end;
};

class TextNotificationViewMediator final : public BannerNotificationViewMediator
{
public:
	TextNotificationViewMediator(const IAssetDatabase& assets, INotificationViewFactory& views)
		: BannerNotificationViewMediator(assets, views) {}

	void SetPayload(const INotificationPayload& payload) override;
	void Show() override;

private:
	TextNotificationPayload _payload;
};

class ProgressBarNotificationViewMediator final : public BannerNotificationViewMediator
{
public:
	ProgressBarNotificationViewMediator(const IAssetDatabase& assets, const ICampaignLevelProvider& campaign,
		INotificationViewFactory& views)
		: BannerNotificationViewMediator(assets, views), _campaign(campaign) {}

	void SetPayload(const INotificationPayload& payload) override;
	void Show() override;

private:
	const ICampaignLevelProvider& _campaign;
	ProgressBarNotificationPayload _payload;
};

} // namespace rooftop
