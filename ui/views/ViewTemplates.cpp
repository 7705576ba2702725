/*
 * Indexes the configured templates by the type of their view model and makes views from them,
 * which are created but not yet bound when returned.
 */
#include "ui/views/ViewTemplates.h"

#include "base/Errors.h"
#include "base/container/TypeKey.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/Scenes.h"
#include "ui/views/ViewsConfig.h"

namespace rooftop {

ViewTemplates::ViewTemplates(const ViewsConfig& config)
{
	// emplace keeps an entry that is already there, so for one type a screen wins over a popup.
	// The map holds bare pointers, so the templates must outlive it.
	for (const auto* templates : {&config.Screens, &config.Popups, &config.Notifications, &config.Components})
		for (const std::shared_ptr<const ViewBase>& view : *templates)
			_templates.emplace(&view->ModelType(), view.get());
}

const ViewBase& ViewTemplates::Get(const TypeKey& modelType) const
{
	auto found = _templates.find(&modelType);
	if (found == _templates.end())
		throw NotImplementedException("Prefab for " + modelType.Name() + " model not found");
	return *found->second;
}

ViewBase& ViewTemplates::Instantiate(const TypeKey& modelType, const SpawnOptions& options) const
{
	ViewBase& view = Scenes::Current().Instantiate(Get(modelType), options);
	Lifecycle::Current().Create(view.Object()); // it is bound before it is shown
	return view;
}

} // namespace rooftop
