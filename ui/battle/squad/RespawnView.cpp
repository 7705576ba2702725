/*
 * Shows the elements of the chosen respawn option and ties the window's buttons to their commands,
 * with one Retry command behind all the retry buttons.
 */
#include "ui/battle/squad/RespawnView.h"

#include "engine/scene/SceneObject.h"
#include "ui/widgets/ProcessingButtonView.h"

namespace rooftop {

DESCRIBE(RespawnOptionContainer, Option, ActiveElements)
DESCRIBE_DERIVED(RespawnView, ViewBase, WatchAdProcessingButton, RetryButtons, Options)

void RespawnView::SetOptionButtonType(RespawnButtonOption option)
{
	// Switches everything off before anything on: in a single pass, a later option would switch
	// off an element that it shares with the chosen one.
	for (const RespawnOptionContainer& container : Options)
		for (const Ref<SceneObject>& element : container.ActiveElements)
			element->SetActive(false);
	for (const RespawnOptionContainer& container : Options)
		if (container.Option == option)
			for (const Ref<SceneObject>& element : container.ActiveElements)
				element->SetActive(true);
}

void RespawnView::OnBind()
{
	BindChild(*WatchAdProcessingButton, ViewModel()->WatchAdButton);
	for (const Ref<Button>& button : RetryButtons)
		OnClick(*button, ViewModel()->Retry);
}

} // namespace rooftop
