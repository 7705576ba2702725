/*
 * Lends out views by the type of their view model and parks them, inactive and unbound, below one
 * idle object between uses. Get instantiates a view only if none of that type is parked. Types are
 * told apart by the address of their TypeKey, so each needs a single key object.
 */
#include "ui/views/ViewPool.h"

#include "engine/scene/Scenes.h"
#include "ui/core/ViewModelBase.h"

namespace rooftop {

ViewBase& ViewPool::Get(const TypeKey& modelType, std::shared_ptr<ViewModelBase> viewModel, SceneObject& parent,
	Container* services)
{
	ViewBase* view = TakeIdle(modelType);
	if (view)
	{
		view->Object().SetParent(&parent, Placing::KeepLocal);
		view->Object().SetActive(true);
	}
	else
		view = &_templates.Instantiate(modelType, {.Parent = &parent, .Services = services});
	view->BindUntyped(std::move(viewModel));
	return *view;
}

ViewBase* ViewPool::TakeIdle(const TypeKey& modelType)
{
	std::vector<Ref<ViewBase>>& idle = _pool[&modelType];
	while (!idle.empty())
	{
		// References whose view has gone meanwhile are dropped on the way.
		Ref<ViewBase> last = std::move(idle.back());
		idle.pop_back();
		if (last)
			return last.Get();
	}
	return nullptr;
}

void ViewPool::Release(const Ref<ViewBase>& view)
{
	// The parent tells whether a view is parked; without this check a second release would stack
	// it twice, and two callers would get the same view.
	if (!view || view->Object().Parent() == &_idleViews)
		return;
	view->Unbind();
	view->Object().SetActive(false);
	view->Object().SetParent(&_idleViews, Placing::KeepLocal);
	_pool[&view->ModelType()].push_back(view);
}

void ViewPool::Prewarm(const TypeKey& modelType, int amount, Container& services)
{
	for (int i = 0; i < amount; ++i)
		_pool[&modelType].push_back(
			_templates.Instantiate(modelType, {.Parent = &_idleViews, .Services = &services, .IsActive = false}));
}

} // namespace rooftop
