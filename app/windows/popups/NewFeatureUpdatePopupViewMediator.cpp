#include "app/windows/popups/NewFeatureUpdatePopupViewMediator.h"

#include "base/container/TypeKey.h"
#include "game/flow/IPauseService.h"

namespace rooftop {

void NewFeatureUpdatePopupViewMediator::OnShow()
{
	_pause.RequestPause(KeyOf<NewFeatureUpdatePopupViewMediator>);
	for (ActionCommand* button : {&Window.Back, &Window.LookAtFeatureClick})
		WhileShown(button->Subscribe([this] { Window.Hide.Execute(); }));
}

void NewFeatureUpdatePopupViewMediator::OnHide()
{
	_pause.ReleasePauseRequest(KeyOf<NewFeatureUpdatePopupViewMediator>);
}

} // namespace rooftop
