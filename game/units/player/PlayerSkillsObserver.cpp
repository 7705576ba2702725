/*
 * Listens on the game's bus for skills and gadgets that change during play and passes the change
 * on to the hero who is out there. Each signal ends in `ActivateSkill` or `DeactivateSkill`, and
 * both use `ChangeSkills` to decode a skill and level into models and hand these to the passive
 * and active skill managers. Nothing is stored here but the subscriptions.
 */
#include "game/units/player/PlayerSkillsObserver.h"

#include "base/events/SignalBus.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/gadgets/IGadgetProvider.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

PlayerSkillsObserver::PlayerSkillsObserver(const IConfigProviderService& configs, SignalBus& game,
	const IPlayerProvider& players, const ICharacterProvider& heroes, const IGadgetProvider& gadgets,
	const ISkillProvider& skills)
	: _configs(configs), _game(game), _players(players), _heroes(heroes), _gadgets(gadgets), _skills(skills)
{
}

void PlayerSkillsObserver::Initialize()
{
	_subscriptions = {
		_game.Subscribe<CharacterSkillObtainedSignal>(
			[this](const CharacterSkillObtainedSignal& signal) { ActivateSkill(signal.SkillId, signal.SkillLevel); }),
		_game.Subscribe<GadgetSkillObtainedSignal>([this](const GadgetSkillObtainedSignal& signal) {
			// A skill for a gadget that isn't equipped is left out here. It isn't lost: when the
			// gadget is equipped, the handler below goes through all skills obtained for it.
			if (IsCarried(signal.SkillId))
				ActivateSkill(signal.SkillId, signal.SkillLevel);
		}),
		_game.Subscribe<GadgetEquippedSignal>([this](const GadgetEquippedSignal& signal) {
			for (const std::shared_ptr<Skill>& skill : _skills.GetAllObtainedSkills(signal.GadgetId))
				ActivateSkill(skill->Id(), skill->Level());
		}),
		_game.Subscribe<GadgetUnequippedSignal>([this](const GadgetUnequippedSignal& signal) {
			// Mirrors the handler above: the same skills, each at the level it has now, are
			// decoded again to find the models to take away.
			for (const std::shared_ptr<Skill>& skill : _skills.GetAllObtainedSkills(signal.GadgetId))
				DeactivateSkill(skill->Id(), skill->Level());
		}),
	};
}

// Whether the skill belongs to a gadget that its hero has equipped.
bool PlayerSkillsObserver::IsCarried(SkillId skillId) const
{
	// Each step needs the one before it: without a gadget no hero is looked up, and without a hero
	// the answer is false before `gadget` is dereferenced.
	const std::optional<Gadget> gadget = _gadgets.Find(skillId);
	const std::shared_ptr<Character> hero = gadget ? _heroes.Find(gadget->Id()) : nullptr;
	return hero && hero->GadgetSet().IsGadgetEquipped(gadget->Id());
}

// `change` is called with two types of manager and their models, so it has to be generic, as the
// lambdas below are.
template<class Change>
void PlayerSkillsObserver::ChangeSkills(SkillId skillId, int skillLevel, Change change)
{
	IUnit* player = _players.Player();
	const auto* dictionary = _configs.Get<UnitsSkillsDictionary>();
	if (!player || !player->CombatManager().IsBuilt() || !dictionary)
		return; // a hero who is built later has these skills from the start
	// The decoder is chosen by the preset of the current player, so the same skill and level can
	// give different models for another hero. A preset without a decoder changes nothing.
	const auto& decoder = dictionary->GetDecoder(player->Stats().Preset()).Decoder;
	if (!decoder)
		return;
	const SkillsStorage& skill = decoder->GetDecodedSkill(skillId, skillLevel);
	// One level of a skill may hold models of both kinds. With two passive and one active,
	// `change` runs three times, passives first.
	for (const auto& model : skill.PassiveSkills)
		change(player->CombatManager().PassiveSkills(), model);
	for (const auto& model : skill.ActiveSkills)
		change(player->CombatManager().ActiveSkills(), model);
}

void PlayerSkillsObserver::ActivateSkill(SkillId skillId, int skillLevel)
{
	ChangeSkills(skillId, skillLevel, [](auto& skills, const auto& model) { skills.Add(model); });
}

void PlayerSkillsObserver::DeactivateSkill(SkillId skillId, int skillLevel)
{
	// The model is decoded anew and passed by reference, while `Add` gets the pointer itself.
	ChangeSkills(skillId, skillLevel, [](auto& skills, const auto& model) { skills.Remove(*model); });
}

} // namespace rooftop
