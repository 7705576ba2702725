#include "ui/battle/vignettes/CinematicFadePopupView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/scene/SceneObject.h"
#include "studio/routines/CoroutineExtention.h"

#include <cmath>

namespace rooftop {

DESCRIBE_DERIVED(CinematicFadePopupView, ViewBase, Overlay, Duration)

void CinematicFadePopupView::WhenCreated()
{
	Object().SetActive(false); // until it is shown
}

// The base class has hidden the whole view at once, so it is shown again here and fades out.
void CinematicFadePopupView::OnMakeInvisible()
{
	CanvasGroup->Opacity = 1;
	_fade.Start(Fade(0));
}

Flow<> CinematicFadePopupView::Fade(float opacity)
{
	const float start = Overlay->Opacity;
	const CoroutineExtention::Lerp show = [=, this](float time) { Overlay->Opacity = start + (opacity - start) * time; };
	const bool isAlsoInPauses = true;
	if (std::abs(opacity - start) > 0.05f)
		co_await CoroutineExtention::StartLerp(Duration, show, nullptr, isAlsoInPauses);
	Overlay->Opacity = opacity;
	Overlay->BlocksHits = opacity > 0;
}

} // namespace rooftop
