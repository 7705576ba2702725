/*
 * Builds a plain mediator for each window listed in Shown and owns them all, so they live as long
 * as the WindowStandIns object.
 */
#include "app/composition/WindowStandIns.h"

#include "ui/battle/CashIncomeViewModel.h"

namespace rooftop {

namespace {

template<class T> constexpr const WindowKind* Window = &WindowKindOf<T>;

struct KnownWindow
{
	const WindowKind* Kind;
	const char* Name = ""; // by which others ask for the window on top
};

// An entry without a second value keeps the empty name from KnownWindow.
const KnownWindow Shown[] = {
	{Window<CashIncomeViewModel>},
};

} // namespace

WindowStandIns::WindowStandIns(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
{
	for (const KnownWindow& known : Shown)
		_mediators.push_back(std::make_unique<AnyWindowMediator>(known.Name,
			windows.Build(*known.Kind, true), tracking));
}

} // namespace rooftop
