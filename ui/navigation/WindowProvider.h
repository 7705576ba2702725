/*
 * Declares one object that serves windows, screens and popups through three interfaces. The
 * constructor keeps references to the factory, the templates, the config and the container, so
 * these must outlive the provider. Two scene objects act as parents, one for screens and one for
 * popups; the tags in Named tell them apart, since both have the same type.
 */
#pragma once

#include "base/container/Named.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IScreenProvider.h"
#include "ui/navigation/IWindowProvider.h"

#include <unordered_set>

namespace rooftop {

class Container;
class IWindowModelsFactory;
class SceneObject;
class ViewTemplates;
struct ViewsConfig;

// Windows are made once and stay; hiding one only hides its view.
class WindowProvider : public IWindowProvider, public IScreenProvider, public IPopupProvider
{
public:
	WindowProvider(IWindowModelsFactory& factory, const ViewTemplates& templates, const ViewsConfig& config,
		Container& container, Named<SceneObject, "Screens_parent"> screensParent,
		Named<SceneObject, "Popup_parent"> popupsParent)
		: _factory(factory), _templates(templates), _config(config), _container(container),
		  _screensParent(screensParent), _popupsParent(popupsParent) {}

	std::shared_ptr<WindowViewModelBase> GetWindow(const WindowKind& kind, bool asSingle) override;

protected:
	std::shared_ptr<WindowViewModelBase> GetModel(const WindowKind& kind, bool asSingle) override;

private:
	void MakeView(const WindowKind& kind, std::shared_ptr<WindowViewModelBase> viewModel);
	void SortPopups();

	IWindowModelsFactory& _factory;
	const ViewTemplates& _templates;
	const ViewsConfig& _config;
	Container& _container;
	SceneObject& _screensParent;
	SceneObject& _popupsParent;
	// Holds plain pointers, so an entry is compared by address and doesn't keep its model alive.
	std::unordered_set<const WindowViewModelBase*> _withView;
};

} // namespace rooftop
