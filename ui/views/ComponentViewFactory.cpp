/*
 * Hands out widget views from a pool by the type of their view model, and checks that each is of
 * the class that the caller asked for.
 */
#include "ui/views/ComponentViewFactory.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "ui/battle/bars/HealthBarViewModel.h"
#include "ui/battle/marks/IndicatorViewModel.h"
#include "ui/battle/messages/BlockCombatMessageViewModel.h"
#include "ui/battle/messages/DamageCombatMessageViewModel.h"
#include "ui/battle/messages/MissCombatMessageViewModel.h"
#include "ui/views/ViewPool.h"

namespace rooftop {

void* ComponentViewFactory::Get(const Description& viewClass, const TypeKey& modelType,
	std::shared_ptr<ViewModelBase> viewModel, SceneObject& parent, bool useDi)
{
	// The services matter only if the pool has to make a view; an idle one comes back as it was
	// made, whatever useDi says.
	ViewBase& view = _viewPool.Get(modelType, std::move(viewModel), parent, useDi ? &_container : nullptr);
	// The caller casts this void pointer straight to viewClass, so it must come from SeenAs and
	// not from &view.
	if (void* found = view.SeenAs(viewClass))
		return found;
	throw InvalidCastException(Format("The template for {0} is no {1}, but a {2}.", modelType.Name(),
		viewClass.Name, view.Kind().Name));
}

void ComponentViewFactory::Release(const Ref<ViewBase>& view) { _viewPool.Release(view); }

void ComponentViewFactory::Initialize()
{
	_viewPool.Prewarm(KeyOf<HealthBarViewModel>, 10, _container);
	_viewPool.Prewarm(KeyOf<IndicatorViewModel>, 10, _container);
	_viewPool.Prewarm(KeyOf<DamageCombatMessageViewModel>, 7, _container);
	_viewPool.Prewarm(KeyOf<MissCombatMessageViewModel>, 4, _container);
	_viewPool.Prewarm(KeyOf<BlockCombatMessageViewModel>, 2, _container);
}

} // namespace rooftop
