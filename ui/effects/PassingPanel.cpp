/*
 * Runs a panel's whole appearance as one flow, from activation through two fades to deactivation.
 */
#include "ui/effects/PassingPanel.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

Flow<> PassingPanel::Show(CanvasGroup& panel, float revealDuration, float duration, float hideDuration)
{
	// Cleared before activation, or the panel could flash at its old opacity.
	panel.Opacity = 0;
	panel.Object().SetActive(true);
	co_await CoroutineExtention::StartLerp(revealDuration, [&panel](float part) { panel.Opacity = part; });
	co_await Seconds(duration);
	// Runs backwards: a part of 0.25 gives an opacity of 0.75.
	co_await CoroutineExtention::StartLerp(hideDuration, [&panel](float part) { panel.Opacity = 1 - part; });
	panel.Object().SetActive(false);
}

} // namespace rooftop
