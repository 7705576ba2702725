/*
 * Gives a unit its skills in two steps. `Create` makes the managers of active and passive skills
 * and the task manager that suits the unit's team. `Fill` then finds the first two through the
 * unit's combat manager, so they have to be in place there before it runs. The skills of the
 * preset are added for either team; a player also gets those he has obtained, which the
 * dictionary's decoder turns into models, and other units may get one more passive skill for their
 * stages.
 */
#include "game/skills/launch/SkillsFactory.h"

#include "game/combat/ICombatManager.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/skills/active/ActiveSkillsManager.h"
#include "game/skills/launch/EnemySkillTaskManager.h"
#include "game/skills/launch/PlayerSkillTaskManager.h"
#include "game/skills/passive/PassiveSkillsManager.h"
#include "game/skills/passive/UnitStagesSkill.h"
#include "game/units/IUnit.h"
#include "game/units/UnitPreset.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

UnitSkills SkillsFactory::Create(IUnit& unit, const UnitPreset& preset, Container& services)
{
	UnitSkills skills;
	skills.Active = std::make_shared<ActiveSkillsManager>(unit, preset.SkillsEnabledStateConfig, services);
	skills.Passive = std::make_shared<PassiveSkillsManager>(unit, services);
	// The player's task manager keeps a bare reference to the active manager, so that one has to
	// be made first and must outlive it.
	if (unit.Team() == UnitType::Player)
		skills.Tasks = std::make_shared<PlayerSkillTaskManager>(
			unit, *skills.Active, GetDecoder(preset).ActiveSkillsSequence);
	else
		skills.Tasks = std::make_shared<EnemySkillTaskManager>(*skills.Active);
	return skills;
}

void SkillsFactory::Fill(IUnit& unit, const UnitPreset& preset)
{
	IActiveSkillsManager& active = unit.CombatManager().ActiveSkills();
	IPassiveSkillsManager& passive = unit.CombatManager().PassiveSkills();
	std::vector<const SkillsStorage*> obtained;
	if (unit.Team() == UnitType::Player)
		obtained = GetObtainedSkills(preset);

	for (const auto& model : preset.Skills.ActiveSkills)
		active.Add(model);
	for (const SkillsStorage* skill : obtained)
		for (const auto& model : skill->ActiveSkills)
			active.Add(model);
	for (const auto& model : preset.Skills.PassiveSkills)
		passive.Add(model);
	for (const SkillsStorage* skill : obtained)
		for (const auto& model : skill->PassiveSkills)
			passive.Add(model);
	if (unit.Team() != UnitType::Player && preset.BehaviourConfig && !preset.BehaviourConfig->Stages.IsEmpty())
		passive.Add(std::make_shared<UnitStagesModel>(preset.BehaviourConfig));
}

const UnitSkillsDecoder& SkillsFactory::GetDecoder(const UnitPreset& preset) const
{
	// Serves when there is no dictionary. It is static because the method returns a reference,
	// which would dangle if an ordinary local were behind it.
	static const UnitSkillsDecoder none;
	const auto* dictionary = _configs.Get<UnitsSkillsDictionary>();
	return dictionary ? dictionary->GetDecoder(preset) : none;
}

// What the player has bought for his hero and for the gadgets that the hero carries.
std::vector<const SkillsStorage*> SkillsFactory::GetObtainedSkills(const UnitPreset& preset) const
{
	std::vector<const SkillsStorage*> obtained;
	const auto& decoder = GetDecoder(preset).Decoder;
	if (!decoder)
		return obtained;
	// Keeps bare pointers to what the decoder hands out for a skill's id and level, so the list
	// must not outlive those storages.
	auto add = [&](const auto& owner) {
		for (const std::shared_ptr<Skill>& skill : _skills.GetAllObtainedSkills(owner))
			obtained.push_back(&decoder->GetDecodedSkill(skill->Id(), skill->Level()));
	};
	const std::shared_ptr<Character> hero = _characters.Get(CharacterId(preset.Id.View()));
	add(hero->Id());
	for (const Gadget& gadget : hero->GadgetSet().EquippedGadgets())
		add(gadget.Id());
	return obtained;
}

} // namespace rooftop
