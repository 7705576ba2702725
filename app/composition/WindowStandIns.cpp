#include "app/composition/WindowStandIns.h"

#include "ui/battle/ArenaMissionCompleteProgressPopupViewModel.h"
#include "ui/battle/ArenaMissionCompleteViewModel.h"
#include "ui/battle/ArenaProgressViewModel.h"
#include "ui/battle/CashIncomeViewModel.h"
#include "ui/battle/NextArenaLevelPopupViewModel.h"

namespace rooftop {

namespace {

template<class T> constexpr const WindowKind* Window = &WindowKindOf<T>;

struct KnownWindow
{
	const WindowKind* Kind;
	const char* Name = ""; // by which others ask for the window on top
};

const KnownWindow Shown[] = {
	{Window<ArenaMissionCompleteViewModel>},
	{Window<CashIncomeViewModel>},
	{Window<ArenaProgressViewModel>},
	{Window<ArenaMissionCompleteProgressPopupViewModel>},
	{Window<NextArenaLevelPopupViewModel>},
};

} // namespace

WindowStandIns::WindowStandIns(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
{
	for (const KnownWindow& known : Shown)
		_mediators.push_back(std::make_unique<AnyWindowMediator>(known.Name,
			windows.Build(*known.Kind, true), tracking));
}

} // namespace rooftop
