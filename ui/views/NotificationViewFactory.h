/*
 * Puts a fixed parent and a container in front of a view pool, so that callers need to supply only
 * the view model of a notification.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/container/Named.h"
#include "ui/views/INotificationViewFactory.h"

namespace rooftop {

class Container;
class SceneObject;
class ViewPool;

class NotificationViewFactory : public INotificationViewFactory, public IInitialize
{
public:
	NotificationViewFactory(Container& container, Named<SceneObject, "Notifications_parent"> notificationParent,
		ViewPool& viewPool)
		: _container(container), _notificationParent(notificationParent), _viewPool(viewPool) {}

	void Release(const Ref<ViewBase>& view) override;
	void Initialize() override;

protected:
	ViewBase& Get(const TypeKey& modelType, std::shared_ptr<ViewModelBase> viewModel) override;

private:
	Container& _container;
	// Views hang below this object from Get until Release moves them under the pool's own parent.
	SceneObject& _notificationParent;
	ViewPool& _viewPool;
};

} // namespace rooftop
