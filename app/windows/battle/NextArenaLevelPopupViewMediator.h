/*
 * Declares the notice that counts down to the next arena level; it hands its base the window's two
 * timer commands as member pointers and itself supplies only `Run`.
 */
#pragma once

#include "app/windows/battle/ArenaNoticeMediator.h"
#include "ui/battle/arena/NextArenaLevelPopupViewModel.h"

namespace rooftop {

class NextArenaLevelPopupViewMediator final : public ArenaNoticeMediator<NextArenaLevelPopupViewModel>
{
public:
	NextArenaLevelPopupViewMediator(IWindowModelsFactory& windows, const IArenaSetProvider& arenas, SignalBus& signals)
		: ArenaNoticeMediator(windows, arenas, signals, &NextArenaLevelPopupViewModel::ShowTimer,
			  &NextArenaLevelPopupViewModel::HideTimer) {}

private:
	Flow<> Run(ArenaSet arena) override;
};

} // namespace rooftop
