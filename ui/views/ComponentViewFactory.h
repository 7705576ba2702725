/*
 * Answers requests for widget views out of a view pool, and adds the container as the source of
 * services for views that the pool has to make.
 */
#pragma once

#include "base/container/Hooks.h"
#include "ui/views/IComponentViewFactory.h"

namespace rooftop {

class Container;
class ViewPool;

class ComponentViewFactory : public IComponentViewFactory, public IInitialize
{
public:
	ComponentViewFactory(Container& container, ViewPool& viewPool)
		: _container(container), _viewPool(viewPool) {}

	void Release(const Ref<ViewBase>& view) override;
	void Initialize() override;

protected:
	void* Get(const Description& viewClass, const TypeKey& modelType,
		std::shared_ptr<ViewModelBase> viewModel, SceneObject& parent, bool useDi) override;

private:
	// Held by reference like the pool, so both must outlive the factory.
	Container& _container;
	ViewPool& _viewPool;
};

} // namespace rooftop
