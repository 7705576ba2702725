/*
 * Declares a factory that owns the shared view models, so they live at least as long as it does.
 */
#pragma once

#include "ui/navigation/IWindowModelsFactory.h"

#include <unordered_map>

namespace rooftop {

class WindowModelsFactory : public IWindowModelsFactory
{
public:
	std::shared_ptr<WindowViewModelBase> Build(const WindowKind& kind, bool asSingle) override;

private:
	std::unordered_map<const WindowKind*, std::shared_ptr<WindowViewModelBase>> _windowModels;
};

} // namespace rooftop
