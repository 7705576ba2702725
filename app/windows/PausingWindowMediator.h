#pragma once

#include "app/windows/WindowMediator.h"
#include "base/container/TypeKey.h"
#include "studio/time/IPauseService.h"

namespace rooftop {

// The game stands still while the window shows, however it goes. Classes that override these functions call them too.
template<class Model>
class PausingWindowMediator : public WindowMediator<Model>
{
protected:
	PausingWindowMediator(std::string name, IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause)
		: WindowMediator<Model>(std::move(name), windows, tracking), _pause(pause) {}

	void OnShow() override { _pause.RequestPause(KeyOf<Model>); }
	void OnHide() override { _pause.ReleasePauseRequest(KeyOf<Model>); }

private:
	IPauseService& _pause;
};

} // namespace rooftop
