/*
 * Shows a new hero's films when the screen opens and ends them when the player goes on.
 */
#include "ui/rewards/CharacterObtainedScreenView.h"

#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"
#include "ui/widgets/Film.h"

namespace rooftop {

DESCRIBE_DERIVED(CharacterObtainedScreenView, ViewBase, TitleText, NextButton, VideoPlayerWrapper, VideoPlayer)

void CharacterObtainedScreenView::OnBind()
{
	OnClick(*NextButton, [this] {
		ViewModel()->Close.Execute();
		VideoPlayer->EndRound();
	});
}

void CharacterObtainedScreenView::Show(const CompleteAction& onComplete)
{
	WindowBase::Show(onComplete);
	// The wrapper is switched before the films start, so that the player inside it is already
	// active when there is something to play.
	VideoPlayerWrapper->SetActive(!ViewModel()->HeroVideoClips.IsEmpty());
	VideoPlayer->PlayAll(ViewModel()->HeroVideoClips);
}

} // namespace rooftop
