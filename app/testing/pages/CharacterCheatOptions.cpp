#include "app/testing/pages/CharacterCheatOptions.h"

#include "app/testing/DebugOptions.h"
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

void CharacterCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Characters", 4);
	options.Value("Unlimited Skill Energy", _unlimitedSkillEnergy);
	options.Action("Unlock All", [this] { UnlockAllCharacters(); });
	options.Choice("Select Character", _hero, [this] { return _heroes.GetAllCharacters(); });
	options.Action("Unlock Character", [this] { UnlockCharacter(); });
	options.Action("Lock Character", [this] {
		if (!_hero.IsMissing())
			_cheats.LockCharacter(_hero);
	});
	options.Action("Play Character", [this] { PlayCharacter(); });
	options.Action("Unlock All Characters and All Skills", [this] { UnlockCharactersAndSkills(); });
}

void CharacterCheatOptions::UnlockAllCharacters()
{
	Contents heroes;
	for (const CharacterId& hero : _heroes.GetAllCharacters())
		heroes.push_back(std::make_shared<CharacterContent>(hero, 1));
	_cheats.ApplyContent(heroes);
}

void CharacterCheatOptions::UnlockCharacter()
{
	const auto& owned = _storage.Get().CharacterSet->Characters;
	const bool isOwned = std::ranges::any_of(owned, [&](const Owned<CharacterState>& hero) { return hero->Id == _hero; });
	if (!_hero.IsMissing() && !isOwned)
		_cheats.ApplyContent(std::make_shared<CharacterContent>(_hero, 1));
}

void CharacterCheatOptions::PlayCharacter()
{
	if (_hero.IsMissing())
		return;
	UnlockCharacter();
	_squad.TryAddMember(_hero);
	_squad.TrySelectMember(_hero);
}

void CharacterCheatOptions::UnlockCharactersAndSkills()
{
	UnlockAllCharacters();
	for (const CharacterId& hero : _heroes.GetAllCharacters())
		_cheats.UnlockAllCharacterSkills(hero);
}

} // namespace rooftop
