#pragma once

#include "base/container/Named.h"
#include "base/events/Subscription.h"

#include <deque>
#include <memory>

namespace rooftop {

class INotificationMediator;
class IViewNavigationTrackingService;
class SceneObject;

// Short notifications over the screen of play, one at a time. Those that come while another window is on top wait.
class NotificationsService
{
public:
	NotificationsService(IViewNavigationTrackingService& tracking, Named<SceneObject, "Notifications_parent"> parent);

	// The notification must have its payload by then.
	void TryEnqueueNotification(std::shared_ptr<INotificationMediator> notification);

	// Hides only the one that shows. The next one comes at once.
	void HideCurrentNotifications();

private:
	void SetActive(bool isActive);
	void TryShowNext();
	void DropShown();

	SceneObject& _parent;
	bool _isActive = false;
	std::deque<std::shared_ptr<INotificationMediator>> _waiting;
	std::shared_ptr<INotificationMediator> _shown;
	Subscription _hidden;
	Subscription _view;
};

} // namespace rooftop
