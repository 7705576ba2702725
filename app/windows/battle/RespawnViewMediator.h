#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/battle/squad/RespawnViewModel.h"

namespace rooftop {

class IArenaMissionInfoProvider;

// The game stands still while the player decides how to go on after a death. Whoever shows the window answers him.
class RespawnViewMediator final : public PausingWindowMediator<RespawnViewModel>
{
public:
	RespawnViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IArenaMissionInfoProvider& arena, IPauseService& pause)
		: PausingWindowMediator("RespawnViewMediator"_window, windows, tracking, pause), _arena(arena) {}

protected:
	void OnShow() override;

private:
	const IArenaMissionInfoProvider& _arena;
};

} // namespace rooftop
