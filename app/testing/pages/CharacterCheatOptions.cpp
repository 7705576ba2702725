/*
 * Gives heroes to the tester, takes them away and puts them into the squad. The options for a
 * single hero work on _hero, which the choice in the menu fills, and check first that one was
 * picked. Heroes are unlocked by applying content of the cheat service rather than by writing to
 * the state here.
 */
#include "app/testing/pages/CharacterCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/CharacterState.h"
#include "metagame/state/GameState.h"

#include <algorithm>

namespace rooftop {

// Names the option that a tester has to use first. It repeats the group and the label from
// ListOptions, so change them together.
static constexpr std::string_view HeroOption = "Characters/Select Character";

void CharacterCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Characters", 4);
	options.Value("Unlimited Skill Energy", _unlimitedSkillEnergy);
	options.Action("Unlock All", [this] { UnlockAllCharacters(); });
	options.Choice("Select Character", _hero, [this] { return _heroes.GetAllCharacters(); });
	options.Action("Unlock Character", [this] { UnlockCharacter(); });
	options.Action("Lock Character", [this] {
		NeedChoice(!_hero.IsMissing(), HeroOption);
		_cheats.LockCharacter(_hero);
	});
	options.Action("Play Character", [this] { PlayCharacter(); });
	options.Action("Unlock All Characters and All Skills", [this] { UnlockCharactersAndSkills(); });
}

// Gathers all heroes into one list and applies it in a single call, including heroes that are
// already owned.
void CharacterCheatOptions::UnlockAllCharacters()
{
	Contents heroes;
	for (const CharacterId& hero : _heroes.GetAllCharacters())
		heroes.push_back(std::make_shared<CharacterContent>(hero, 1));
	_cheats.ApplyContent(heroes);
}

void CharacterCheatOptions::UnlockCharacter()
{
	NeedChoice(!_hero.IsMissing(), HeroOption);
	const auto& owned = _storage.Get().CharacterSet->Characters;
	// A hero who is already owned is not given a second time, which also lets PlayCharacter call
	// this method for any hero.
	const bool isOwned = std::ranges::any_of(owned, [&](const Owned<CharacterState>& hero) { return hero->Id == _hero; });
	if (!isOwned)
		_cheats.ApplyContent(std::make_shared<CharacterContent>(_hero, 1));
}

// The hero has to be owned before he joins the squad and should be in it before he is selected.
// The results of both attempts are ignored, so he is selected even if he couldn't be added, for
// instance.
void CharacterCheatOptions::PlayCharacter()
{
	UnlockCharacter();
	_squad.TryAddMember(_hero);
	_squad.TrySelectMember(_hero);
}

// Heroes come first, so that the skills are unlocked for heroes who are already there.
void CharacterCheatOptions::UnlockCharactersAndSkills()
{
	UnlockAllCharacters();
	for (const CharacterId& hero : _heroes.GetAllCharacters())
		_cheats.UnlockAllCharacterSkills(hero);
}

} // namespace rooftop
