/*
 * Runs a queue of notifications of which one shows at a time, and only begins a new one while the
 * battle screen is the current view. `TryShowNext` is called whenever something may have changed:
 * a new entry, a change of view, or the end of the one that showed.
 */
#include "app/windows/notifications/NotificationsService.h"

#include "app/windows/notifications/INotificationMediator.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/core/TryTo.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

NotificationsService::NotificationsService(IViewNavigationTrackingService& tracking,
	Named<SceneObject, "Notifications_parent"> parent)
	: _parent(parent),
	  _view(tracking.CurrentViewChanged.Subscribe([this, &tracking] { SetActive(tracking.IsCurrentViewBattleScreen()); }))
{
}

void NotificationsService::TryEnqueueNotification(std::shared_ptr<INotificationMediator> notification)
{
	_waiting.push_back(std::move(notification));
	TryShowNext();
}

void NotificationsService::HideCurrentNotifications()
{
	// The copy keeps the mediator alive during the call, since the handler of its event empties
	// `_shown`.
	if (const std::shared_ptr<INotificationMediator> shown = _shown)
		shown->Hide();
}

// What shows goes on unseen behind another window.
void NotificationsService::SetActive(bool isActive)
{
	_isActive = isActive;
	_parent.SetActive(isActive);
	TryShowNext();
}

void NotificationsService::TryShowNext()
{
	if (!_isActive || _waiting.empty() || _shown)
		return;
	const std::shared_ptr<INotificationMediator> next = _shown = std::move(_waiting.front());
	_waiting.pop_front();
	// Subscribes before `Show`, which may hide the notification at once, as a progress bar does
	// below its level.
	_hidden = next->OnNotificationHidden.Subscribe([this] {
		DropShown();
		TryShowNext();
	});
	if (TryTo("show a notification", [&] { next->Show(); }))
		return;
	TryTo("hide a notification that failed", [&] { next->Hide(); });
	// If `Hide` got as far as its event, the handler has already moved on and `_shown` is another
	// one or null. Otherwise it is dropped here, or it would block the queue.
	if (_shown == next)
	{
		DropShown();
		TryShowNext();
	}
}

// The notification is deleted later, since it is in the middle of its own `Hide`.
void NotificationsService::DropShown()
{
	_hidden = {};
	// The move leaves `_shown` null, which lets `TryShowNext` go on.
	FrameLoop::Current().Discard(std::make_unique<std::shared_ptr<INotificationMediator>>(std::move(_shown)));
}

} // namespace rooftop
