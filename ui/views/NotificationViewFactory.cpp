/*
 * Hands out notification views from a view pool, bound and placed below one fixed parent, and
 * makes a few of them in advance.
 */
#include "ui/views/NotificationViewFactory.h"

#include "ui/notifications/BattlePassExperienceNotificationViewModel.h"
#include "ui/notifications/DistrictProgressionExperienceNotificationViewModel.h"
#include "ui/notifications/ProgressBarNotificationViewModel.h"
#include "ui/notifications/TextNotificationViewModel.h"
#include "ui/views/ViewPool.h"

namespace rooftop {

ViewBase& NotificationViewFactory::Get(const TypeKey& modelType, std::shared_ptr<ViewModelBase> viewModel)
{
	// The container goes along every time, so a view made here gets its services just as a
	// prewarmed one does.
	return _viewPool.Get(modelType, std::move(viewModel), _notificationParent, &_container);
}

void NotificationViewFactory::Release(const Ref<ViewBase>& view) { _viewPool.Release(view); }

void NotificationViewFactory::Initialize()
{
	// Two text notifications can be shown at once before a third has to be instantiated.
	_viewPool.Prewarm(KeyOf<TextNotificationViewModel>, 2, _container);
	_viewPool.Prewarm(KeyOf<ProgressBarNotificationViewModel>, 1, _container);
	_viewPool.Prewarm(KeyOf<DistrictProgressionExperienceNotificationViewModel>, 1, _container);
	_viewPool.Prewarm(KeyOf<BattlePassExperienceNotificationViewModel>, 1, _container);
}

} // namespace rooftop
