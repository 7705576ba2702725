#pragma once

#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/vignettes/CinematicFadePopupModel.h"
#include "ui/core/View.h"

namespace rooftop {

// The popup is there all the time; whoever wants the screen dark makes it visible. It fades also while the game is paused.
class CinematicFadePopupView : public View<CinematicFadePopupView, CinematicFadePopupModel>
{
public:
	Ref<rooftop::CanvasGroup> Overlay; // not that of the view, which comes and goes at once
	float Duration = 0.5f;             // seconds

	void WhenCreated() override;

	DESCRIBED(CinematicFadePopupView)

protected:
	void OnMakeVisible() override { _fade.Start(Fade(1)); }
	void OnMakeInvisible() override;

private:
	Flow<> Fade(float opacity);

	CoroutineContainer _fade;
};

} // namespace rooftop
