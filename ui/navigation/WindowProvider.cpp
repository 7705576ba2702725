/*
 * Joins view models from the factory with views made from templates. GetModel gives the model
 * alone, while GetWindow also sees to a view: a shared model gets one on the first request, and a
 * request for a separate window makes one each time.
 */
#include "ui/navigation/WindowProvider.h"

#include "engine/scene/Scenes.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/navigation/ViewModelNotFoundException.h"
#include "ui/views/ViewTemplates.h"
#include "ui/views/ViewsConfig.h"

namespace rooftop {

std::shared_ptr<WindowViewModelBase> WindowProvider::GetModel(const WindowKind& kind, bool asSingle)
{
	std::shared_ptr<WindowViewModelBase> viewModel = _factory.Build(kind, asSingle);
	if (!viewModel)
		throw ViewModelNotFoundException(kind.Type);
	return viewModel;
}

std::shared_ptr<WindowViewModelBase> WindowProvider::GetWindow(const WindowKind& kind, bool asSingle)
{
	std::shared_ptr<WindowViewModelBase> viewModel = GetModel(kind, asSingle);
	if (asSingle && _withView.contains(viewModel.get()))
		return viewModel;
	MakeView(kind, viewModel);
	// Remembered only after MakeView has succeeded, so a request that threw is tried in full the
	// next time.
	if (asSingle)
		_withView.insert(viewModel.get());
	return viewModel;
}

void WindowProvider::MakeView(const WindowKind& kind, std::shared_ptr<WindowViewModelBase> viewModel)
{
	SceneObject& parent = kind.IsPopup ? _popupsParent : _screensParent;
	// It stays hidden until somebody shows it, whatever the template says.
	ViewBase& view = _templates.Instantiate(kind.Type,
		{.Parent = &parent, .Services = &_container, .IsActive = false});
	if (kind.IsPopup)
	{
		// SortPopups finds popups by the name of their template, so the new view must bear exactly
		// that name before the sorting.
		view.Object().SetName(_templates.Get(kind.Type).Object().Name());
		SortPopups();
	}
	view.BindUntyped(std::move(viewModel));
}

// Popups are drawn in the order of the configuration, whatever order they were made in.
void WindowProvider::SortPopups()
{
	// Goes by the configured order and skips popups that have no view yet.
	for (int i = 0; i < _config.Popups.Count(); ++i)
		if (SceneObject* popup = _popupsParent.FindChild(_config.Popups[i]->Object().Name()))
			popup->SetSiblingIndex(i);
}

} // namespace rooftop
