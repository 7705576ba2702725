/*
 * Unlocks and locks skills of the selected hero, and takes locked skills from the player who is
 * already in the scene. Unlocking is left to the cheat service alone. Locking goes on to
 * TakeFromPlayer, which removes the moves from the unit and then stirs the cash so that others
 * look again. The lock has to come first, because the moves are rebuilt from the skills that are
 * still obtained.
 */
#include "app/testing/pages/CharacterSkillsCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

// Repeats the group and the label of the choice below, so the three texts have to change together.
static constexpr std::string_view SkillOption = "Character Skills/Select Skill";

void CharacterSkillsCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Character Skills", 5);
	// The list is made by a lambda that asks for the selected hero when it runs, so it follows a
	// change of hero.
	options.Choice("Select Skill", _skill, [this] { return _skills.GetAllSkills(SelectedHero()); });
	options.Action("Unlock", [this] {
		NeedChoice(!_skill.IsMissing(), SkillOption);
		_cheats.UnlockCharacterSkill(_skill);
	});
	options.Action("Lock", [this] {
		NeedChoice(!_skill.IsMissing(), SkillOption);
		// Lock before taking: RemoveMoves gives back the moves of every obtained skill, and would
		// give back this one too if it still counted as obtained.
		_cheats.LockCharacterSkill(_skill);
		TakeFromPlayer({_skill});
	});
	options.Action("Unlock All", [this] { _cheats.UnlockAllCharacterSkills(SelectedHero()); });
	// The cheat service returns the skills that it locked, and exactly those are taken from the
	// player.
	options.Action("Lock All", [this] { TakeFromPlayer(_cheats.LockAllCharacterSkills()); });
}

CharacterId CharacterSkillsCheatOptions::SelectedHero() const { return _storage.Get().CharacterSet->SelectedCharacter; }

// Skills may share a move, which he keeps until the last of them is taken.
void CharacterSkillsCheatOptions::RemoveMoves(const std::vector<SkillId>& skills) const
{
	IUnit* player = _players.Player();
	if (!player)
		return;
	// Skills are translated into moves by a decoder that belongs to the preset of the player's
	// unit.
	const auto& decoder = _configs.Need<UnitsSkillsDictionary>().GetDecoder(player->Stats().Preset()).Decoder;
	if (!decoder)
		return; // nothing that this kind of unit can do is bought
	IActiveSkillsManager& active = player->CombatManager().ActiveSkills();
	IPassiveSkillsManager& passive = player->CombatManager().PassiveSkills();
	for (const SkillId& skill : skills)
	{
		const SkillsStorage& moves = decoder->GetDecodedSkill(skill, 1);
		for (const auto& model : moves.PassiveSkills)
			passive.Remove(*model);
		for (const auto& model : moves.ActiveSkills)
			active.Remove(*model);
	}
	// Second pass, which puts back what the first took too much of. If skill A gives moves x and y
	// and skill B gives only y, taking A removes both, and B, which is kept, returns y. Each kept
	// skill is decoded at its own level.
	for (const std::shared_ptr<Skill>& kept : _obtained.GetAllObtainedSkills(SelectedHero()))
	{
		const SkillsStorage& moves = decoder->GetDecodedSkill(kept->Id(), kept->Level());
		for (const auto& model : moves.PassiveSkills)
			passive.Add(model);
		for (const auto& model : moves.ActiveSkills)
			active.Add(model);
	}
}

// Whoever looks at what the player can buy looks again when his cash changes, so he gets some and gives it back.
void CharacterSkillsCheatOptions::TakeFromPlayer(const std::vector<SkillId>& skills)
{
	// The moves go first, so that whoever reacts to the cash finds the player without them.
	RemoveMoves(skills);
	// The amounts add up to nothing. Giving comes before taking, so that a player with no cash
	// goes from 0 to 1 and back to 0 and never has to pay what he lacks.
	for (int amount : {1, -1})
		_cheats.ApplyContent(std::make_shared<ResourceContent>(Make<Cash>(amount)));
}

} // namespace rooftop
