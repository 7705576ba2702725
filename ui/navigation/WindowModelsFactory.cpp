/*
 * Looks for a shared model of the kind first, and keeps a newly made one only if it was asked for
 * as the single one.
 */
#include "ui/navigation/WindowModelsFactory.h"

namespace rooftop {

std::shared_ptr<WindowViewModelBase> WindowModelsFactory::Build(const WindowKind& kind, bool asSingle)
{
	auto shared = _windowModels.find(&kind);
	if (shared != _windowModels.end())
		return shared->second;
	std::shared_ptr<WindowViewModelBase> viewModel = kind.Make();
	if (asSingle)
		_windowModels.emplace(&kind, viewModel);
	return viewModel;
}

} // namespace rooftop
