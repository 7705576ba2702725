/*
 * Fills the container with what the windows need: objects from the scene first, then the services
 * that build, pool, navigate and mark views. It only binds. Most services are bound by their
 * interface, so whoever asks for one needn't know the class behind it.
 */
#include "ui/UIInstaller.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "studio/scene/ObjectsByTag.h"
#include "ui/anchors/ViewAnchorProviderService.h"
#include "ui/badges/VisualNotificationsService.h"
#include "ui/core/InputLocker.h"
#include "ui/hints/UIHintService.h"
#include "ui/navigation/NavigatorConfig.h"
#include "ui/navigation/UINavigator.h"
#include "ui/navigation/ViewNavigationTrackingService.h"
#include "ui/navigation/WindowModelsFactory.h"
#include "ui/navigation/WindowProvider.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"
#include "ui/tutorials/TutorialObjects.h"
#include "ui/views/ComponentViewFactory.h"
#include "ui/views/NotificationViewFactory.h"
#include "ui/views/ViewPool.h"
#include "ui/views/ViewsConfig.h"

namespace rooftop {

// The four parents are Needed because InstallBindings dereferences them unchecked. Hints has no
// such rule and may stay empty.
DESCRIBE_DERIVED(UIInstaller, Component, Views, PopupsParent, ScreensParent, NotificationsParent,
	UiComponentsPool, Hints)
RULE(UIInstaller, PopupsParent, Needed())
RULE(UIInstaller, ScreensParent, Needed())
RULE(UIInstaller, NotificationsParent, Needed())
RULE(UIInstaller, UiComponentsPool, Needed())

void UIInstaller::InstallBindings(Container& container) const
{
	// All four are bound as SceneObject, so only the id tells them apart. Whoever asks for one
	// must spell it exactly as here.
	container.BindInstance(*PopupsParent).WithId("Popup_parent");
	container.BindInstance(*ScreensParent).WithId("Screens_parent");
	container.BindInstance(*NotificationsParent).WithId("Notifications_parent");
	container.BindInstance(*UiComponentsPool).WithId("UiComponentsPool");

	// Without hints in the scene nothing is bound for UIHintService here.
	if (Hints)
		container.BindInstance(*Hints);
	container.BindInstance(Views);
	container.Bind<ViewTemplates>().Single();
	container.Bind<ViewPool>().Single();
	container.Bind<ComponentViewFactory>().As<IComponentViewFactory>().Single();
	container.Bind<NotificationViewFactory>().As<INotificationViewFactory>().Single();

	container.Bind<WindowModelsFactory>().As<IWindowModelsFactory>().Single();
	// One binding for three interfaces, so windows, screens and popups come from the same provider
	// and share its state.
	container.Bind<WindowProvider>().As<IWindowProvider, IScreenProvider, IPopupProvider>().Single();
	// The config is made now, while binding, and is shared as const.
	container.BindInstance(std::make_shared<const NavigatorConfig>(GetNavigatorConfig()));
	container.Bind<UINavigator>().As<IUINavigator>().Single();
	container.Bind<InputLocker>().Single();
	container.Bind<ViewNavigationTrackingService>().As<IViewNavigationTrackingService>().Single();
	container.Bind<ViewAnchorProviderService>().As<IViewAnchorProviderService>().Single();
	container.Bind<TutorialObjects>().As<ITutorialObjects>().Single();
	container.Bind<ObjectsByTag<ITutorialTargetObjectRegistry>>().As<ITutorialTargetObjectRegistry>().Single();
	container.Bind<VisualNotificationsService>().As<IVisualNotificationsService>().Single();
}

} // namespace rooftop
