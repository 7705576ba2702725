/*
 * Turns signals of the game into mediators with a payload and hands them to the notifications
 * service, which shows them one by one. The signals for banners carry their data with them. Those
 * for experience carry none: they make the controller empty the queue of gains, which it then
 * bundles into one notification for each district or a single one for the battle pass. Two more
 * signals hide what shows at the moment.
 */
#include "app/windows/notifications/NotificationsController.h"

#include "app/windows/notifications/BannerNotificationViewMediators.h"
#include "app/windows/notifications/BattlePassExperienceNotificationViewMediator.h"
#include "app/windows/notifications/DistrictProgressionExperienceNotificationViewMediator.h"
#include "app/windows/notifications/ExperienceNotificationPayloads.h"
#include "app/windows/notifications/IProgressionExperienceNotificationQueue.h"
#include "app/windows/notifications/NotificationsService.h"
#include "base/ClassName.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/NotificationSignals.h"

#include <algorithm>

namespace rooftop {

NotificationsController::NotificationsController(Container& services, SignalBus& signals,
	NotificationsService& notifications, IProgressionExperienceNotificationQueue& gains)
	: _services(services), _notifications(notifications), _gains(gains)
{
	_listeners.push_back(signals.Subscribe<ShowTextNotificationSignal>([this](const ShowTextNotificationSignal& signal) {
		TextNotificationPayload text;
		// Only the address is kept, not a copy, so the info has to live until the banner shows,
		// which may be after a wait in the queue.
		text.NotificationViewInfo = &signal.NotificationViewInfo;
		Enqueue<TextNotificationViewMediator>(text);
	}));
	_listeners.push_back(signals.Subscribe<ShowProgressBarNotificationSignal>(
		[this](const ShowProgressBarNotificationSignal& signal) {
			ProgressBarNotificationPayload bar;
			bar.NotificationViewInfo = &signal.NotificationViewInfo;
			bar.PreviousValue = signal.PreviousValue;
			bar.CurrentValue = signal.CurrentValue;
			bar.MaxValue = signal.MaxValue;
			bar.CampaignLevelRequired = signal.CampaignLevelRequired;
			Enqueue<ProgressBarNotificationViewMediator>(bar);
		}));
	_listeners.push_back(signals.Subscribe<ShowDistrictProgressionExperienceNotificationSignal>(
		[this] { EnqueueGainsOfDistricts(); }));
	_listeners.push_back(signals.Subscribe<ShowBattlePassExperienceNotificationSignal>(
		[this] { EnqueueGainsOfBattlePass(); }));
	_listeners.push_back(signals.Subscribe<HideNotificationsSignal>([this] { _notifications.HideCurrentNotifications(); }));
	// A restart of a mission ends just the notification on screen; those that wait stay in the
	// queue and follow.
	_listeners.push_back(signals.Subscribe<MissionRestartSignal>([this] { _notifications.HideCurrentNotifications(); }));
}

template<class Mediator, class Payload>
void NotificationsController::Enqueue(const Payload& payload)
{
	std::shared_ptr<INotificationMediator> notification = _services.Create<Mediator>();
	// Has to come before the enqueuing, which may call `Show` at once.
	notification->SetPayload(payload);
	_notifications.TryEnqueueNotification(std::move(notification));
}

// Which progression earns can only change between runs, so others than these are an error.
template<class Snapshot, class Take>
void NotificationsController::TakeGains(Take take)
{
	// Runs until the queue is empty. A snapshot of another kind has left the queue as well by the
	// time it is logged, so it isn't shown later.
	while (const std::shared_ptr<const ProgressionProgressSnapshot> next = _gains.TryDequeueSnapshot())
	{
		const ProgressionProgressSnapshot& gain = *next;
		if (const auto* wanted = dynamic_cast<const Snapshot*>(&gain))
			take(*wanted);
		else
			Log::Current().Write(LogType::Error,
				Format("The snapshot of type {0} is not supported.", ClassName(typeid(gain))));
	}
}

// Groups the gains by district, in the order in which the districts first turn up. Gains in A, B
// and A give two notifications: A with two snapshots, then B with one. Without gains there are no
// groups, and nothing is enqueued.
void NotificationsController::EnqueueGainsOfDistricts()
{
	std::vector<DistrictProgressionExperienceNotificationPayload> districts;
	TakeGains<DistrictProgressionProgressSnapshot>([&](const DistrictProgressionProgressSnapshot& gain) {
		// `front()` is valid here, because each new group gets its first snapshot before the next
		// search.
		auto same = std::ranges::find_if(districts, [&](const DistrictProgressionExperienceNotificationPayload& district) {
			return district.DistrictProgressionProgressSnapshots.front().DistrictId == gain.DistrictId;
		});
		// `emplace` may move the whole vector, so `same` takes the iterator that it returns.
		if (same == districts.end())
			same = districts.emplace(districts.end());
		same->DistrictProgressionProgressSnapshots.push_back(gain);
	});
	for (const DistrictProgressionExperienceNotificationPayload& district : districts)
		Enqueue<DistrictProgressionExperienceNotificationViewMediator>(district);
}

void NotificationsController::EnqueueGainsOfBattlePass()
{
	BattlePassExperienceNotificationPayload payload;
	TakeGains<BattlePassProgressSnapshot>(
		[&](const BattlePassProgressSnapshot& gain) { payload.BattlePassProgressSnapshots.push_back(gain); });
	// The queue may have been empty or held only other kinds, and a notification without gains
	// would have nothing to sum.
	if (!payload.BattlePassProgressSnapshots.empty())
		Enqueue<BattlePassExperienceNotificationViewMediator>(payload);
}

} // namespace rooftop
