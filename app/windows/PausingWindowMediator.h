/*
 * Ties a pause of the game to a window by filling in two hooks of WindowMediator: Hold requests
 * the pause and LetGo releases it.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "base/container/TypeKey.h"
#include "studio/time/IPauseService.h"

namespace rooftop {

// The game stands still while the window shows, however it goes.
template<class Model>
class PausingWindowMediator : public WindowMediator<Model>
{
protected:
	PausingWindowMediator(std::string name, IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause)
		: WindowMediator<Model>(std::move(name), windows, tracking), _pause(pause) {}
	PausingWindowMediator(IWindowModelsFactory& windows, IPauseService& pause)
		: WindowMediator<Model>(windows), _pause(pause) {}

private:
	// Request and release must use the same key, here the model's type. Both are final, so a
	// derived mediator can't replace one and upset the pair.
	void Hold() final { _pause.RequestPause(KeyOf<Model>); }
	void LetGo() final { _pause.ReleasePauseRequest(KeyOf<Model>); }

	IPauseService& _pause;
};

} // namespace rooftop
