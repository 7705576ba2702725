#pragma once

#include "base/container/Named.h"
#include "ui/views/ViewTemplates.h"

#include <unordered_map>
#include <vector>

namespace rooftop {

// Keeps views that are shown often and briefly, so that none has to be made during play. It only grows.
class ViewPool
{
public:
	ViewPool(Named<SceneObject, "UiComponentsPool"> idleViews, const ViewTemplates& templates)
		: _idleViews(idleViews), _templates(templates) {}

	// The view of that type that was released last, or a new one, bound and below the parent.
	ViewBase& Get(const TypeKey& modelType, std::shared_ptr<ViewModelBase> viewModel, SceneObject& parent,
		Container* services);

	// Harmless for a view that is gone or has been released already.
	void Release(const Ref<ViewBase>& view);

	// Makes so many views in advance.
	void Prewarm(const TypeKey& modelType, int amount, Container& services);

private:
	ViewBase* TakeIdle(const TypeKey& modelType);

	SceneObject& _idleViews;
	const ViewTemplates& _templates;
	std::unordered_map<const TypeKey*, std::vector<Ref<ViewBase>>> _pool;
};

} // namespace rooftop
