/*
 * Declares the screen that presents a new hero with a title and films. Show reads the films from
 * the view model once, so they have to be there before it.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"

namespace rooftop {

class Film;
class LocalizedLabel;

class CharacterObtainedScreenView : public View<CharacterObtainedScreenView, CharacterObtainedScreenViewModel>
{
public:
	Ref<LocalizedLabel> TitleText;
	Ref<Button> NextButton;
	Ref<SceneObject> VideoPlayerWrapper; // hidden for a hero without films
	Ref<Film> VideoPlayer;

	void Show(const CompleteAction& onComplete) override;

	DESCRIBED(CharacterObtainedScreenView)

protected:
	void OnBind() override;
};

} // namespace rooftop
