/*
 * Puts the hero named by the window on the stand, loads his preview films and title, and clears
 * the stand again when the popup goes.
 */
#include "app/windows/rewards/CharacterObtainedScreenViewMediator.h"

#include "app/windows/HeroLooks.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/ICharacterStandProgression.h"
#include "game/units/UnitPreset.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"

namespace rooftop {

void CharacterObtainedScreenViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] { Window.Hide.Execute(); }));
	const HeroLook look = _looks.Get(Window.CharacterId);
	look.StandOn(_stand);
	_stand.SetActive(true);
	_stand.SetCharacterVisibility(true);
	// Films of a hero shown earlier would otherwise stay in front of the new ones.
	Window.HeroVideoClips.Clear();
	for (const VideoClipAssetId& film : _heroes.Get(Window.CharacterId)->PreviewVideo())
		Window.HeroVideoClips.Add(_assets.GetVideoClip(film));
	// Told last, when the films are already in the list.
	Window.TitleText.SetAndTell(look.Preset->Name.Term());
}

void CharacterObtainedScreenViewMediator::OnHide()
{
	_stand.SetActive(false);
	_stand.SetCharacterVisibility(false);
}

} // namespace rooftop
