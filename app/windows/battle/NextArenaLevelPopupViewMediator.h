#pragma once

#include "app/windows/battle/ArenaNoticeMediator.h"
#include "ui/battle/arena/NextArenaLevelPopupViewModel.h"

namespace rooftop {

class NextArenaLevelPopupViewMediator final : public ArenaNoticeMediator<NextArenaLevelPopupViewModel>
{
public:
	NextArenaLevelPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IArenaSetProvider& arenas, SignalBus& signals)
		: ArenaNoticeMediator(windows, tracking, arenas, signals, &NextArenaLevelPopupViewModel::ShowTimer,
			  &NextArenaLevelPopupViewModel::HideTimer) {}

private:
	Flow<> Run(ArenaSet arena) override;
};

} // namespace rooftop
