#pragma once

#include "ui/core/ViewBase.h"

#include <unordered_map>

namespace rooftop {

struct ViewsConfig;

// Makes views of their templates, found by the exact type of the view model.
class ViewTemplates
{
public:
	explicit ViewTemplates(const ViewsConfig& config);

	// A new view, not bound yet. Without services it stays without those that its components ask for.
	ViewBase& Instantiate(const TypeKey& modelType, SceneObject* parent, Container* services) const;

	const ViewBase& Get(const TypeKey& modelType) const;

private:
	std::unordered_map<const TypeKey*, const ViewBase*> _templates;
};

} // namespace rooftop
