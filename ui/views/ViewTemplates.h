#pragma once

#include "ui/core/ViewBase.h"

#include <unordered_map>

namespace rooftop {

struct SpawnOptions;
struct ViewsConfig;

// Makes views of their templates, found by the exact type of the view model.
class ViewTemplates
{
public:
	explicit ViewTemplates(const ViewsConfig& config);

	// A new view, not bound yet.
	ViewBase& Instantiate(const TypeKey& modelType, const SpawnOptions& options) const;

	const ViewBase& Get(const TypeKey& modelType) const;

private:
	std::unordered_map<const TypeKey*, const ViewBase*> _templates;
};

} // namespace rooftop
