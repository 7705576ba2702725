/*
 * Answers what content asks about heroes: who is obtained, in the squad or selected, and how their
 * skins, skills and gadgets stand. Each function gets the asked record and the services it needs,
 * and AddHeroConditions binds them as rules, which ConditionService then finds by the type of the
 * record. Where a hero must be in the squad, the check goes through IsInSquad.
 */
#include "game/interactions/rules/Rule.h"
#include "game/interactions/rules/Rules.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/rules/skills/IGadgetSkillService.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockers.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"

#include <algorithm>

// Heroes with their skins, skills and gadgets.

namespace rooftop {

// Members are not read before the squad is initialized; until then no hero counts as a member.
static bool IsInSquad(const IHeroesSquadService& squad, CharacterId hero)
{
	return squad.IsInitialized()
		&& std::ranges::any_of(squad.Members(), [&](const auto& member) { return member->CharacterId() == hero; });
}

static bool HasCharacterCondition(const HasCharacterConditionConfig& asked, const ICharacterProvider& heroes)
{
	return heroes.Get(asked.CharacterId)->IsObtained();
}

static bool CharactersObtainedCountCondition(const CharactersObtainedCountConditionConfig& asked,
	const ICharacterProvider& heroes)
{
	// The bound is included: with 3 obtained heroes a Count of 3 holds and a Count of 4 does not.
	return std::ssize(heroes.GetObtained()) >= asked.Count;
}

static bool CharacterSquadSelectedCondition(
	const CharacterSquadSelectedConditionConfig& asked, const IHeroesSquadService& squad)
{
	// The order matters: the selected member is asked for only once there is a squad and a
	// selection. An empty list of heroes gives false.
	return squad.IsInitialized() && squad.HasSelectedMember()
		&& std::ranges::count(asked.CharacterIds, squad.SelectedMember().CharacterId()) > 0;
}

// Each hero has one default skin, so any further skin is another one.
static bool HasNonDefaultSkinCondition(const HasNonDefaultSkinConditionConfig&, const ICharacterSkinSetProvider& skins,
	const ICharacterProvider& heroes)
{
	// With 5 heroes, 5 skins give false and a sixth gives true.
	return skins.Get().Skins().size() > heroes.GetAll().size();
}

static bool CharacterSkinSelectedCondition(const CharacterSkinSelectedConditionConfig& asked,
	const IHeroesSquadService& squad, const ICharacterProvider& heroes)
{
	// The squad tells only who is selected; the skin is read from that hero's character.
	return heroes.Get(squad.SelectedMember().CharacterId())->CurrentSkin() == asked.CharacterSkinId;
}

static bool CharacterSkinIsUnlockedOrObtainedCondition(const CharacterSkinIsUnlockedOrObtainedConditionConfig& asked,
	const IContentService& contents, const ICharacterSkinUnlockerSetProvider& provider)
{
	// An owned skin settles the answer, so unlockers are fetched only for a skin that the player
	// lacks.
	if (contents.HasUniqueContent(CharacterSkinContent(asked.SkinId)))
		return true;
	const CharacterSkinUnlockerSet unlockers = provider.Get();
	const ICharacterSkinUnlocker* unlocker = unlockers.FindUnlocker(asked.SkinId);
	// A skin without an unlocker gives false.
	return unlocker && unlocker->CanUnlock();
}

// One fitting skin is enough: not yet obtained, with a price of zero, and with a goal unlocker
// that can unlock it now. A hero outside the squad gives false before any skin is looked at.
static bool CanObtainCharacterSkinGoalCondition(const CanObtainCharacterSkinGoalConditionConfig& asked,
	const IHeroesSquadService& squad, const ICharacterSkinSetProvider& skins,
	const ICharacterSkinUnlockerSetProvider& provider)
{
	if (!IsInSquad(squad, asked.CharacterId))
		return false;
	const CharacterSkinUnlockerSet unlockers = provider.Get();
	return std::ranges::any_of(skins.Get().GetNotObtainedSkins(asked.CharacterId), [&](const CharacterSkin* skin) {
		// The cast gives null both for a skin without an unlocker and for an unlocker of another
		// kind, so the test of `goal` below passes over both.
		const auto* goal = dynamic_cast<const CharacterSkinGoalUnlocker*>(unlockers.FindUnlocker(skin->Id));
		return skin->Price->IsZero() && goal && goal->CanUnlock();
	});
}

static bool HasSkillCondition(const HasSkillConditionConfig& asked, const ICharacterSkillService& heroSkills,
	const IGadgetSkillService& gadgetSkills)
{
	// The id may belong to a hero's skill or to a gadget's, so either service may confirm it.
	return heroSkills.IsObtained(asked.SkillId) || gadgetSkills.IsObtained(asked.SkillId);
}

static bool CanLevelUpSkillCondition(const CanLevelUpSkillConditionConfig& asked, const IHeroesSquadService& squad,
	const ICharacterSkillService& heroSkills, const ICharacterSkillConfiguration& heroSkillConfigs,
	const IGadgetSkillService& gadgetSkills, const IGadgetSkillConfiguration& gadgetSkillConfigs,
	const IGadgetConfiguration& gadgets)
{
	const SkillId skill = asked.SkillId;
	// CanObtain comes first, so an owner is looked up only in the configuration of the kind that
	// accepted the skill. A hero's skill leads straight to the hero, while a gadget's skill leads
	// to the gadget and from there to its hero.
	return (heroSkills.CanObtain(skill, false) && IsInSquad(squad, heroSkillConfigs.GetOwnerId(skill)))
		|| (gadgetSkills.CanObtain(skill, false)
			&& IsInSquad(squad, gadgets.GetCharacter(gadgetSkillConfigs.GetOwnerId(skill))));
}

static bool CanGadgetEquipCondition(const CanGadgetEquipConditionConfig& asked, const IHeroesSquadService& squad,
	const IGadgetConfiguration& gadgetConfigs, const IGadgetService& gadgets)
{
	// Asks whether the gadget could be equipped, not whether it is; IsGadgetEquippedCondition asks
	// that.
	return IsInSquad(squad, gadgetConfigs.GetCharacter(asked.GadgetId)) && gadgets.IsGadgetObtained(asked.GadgetId);
}

static bool IsGadgetEquippedCondition(const IsGadgetEquippedConditionConfig& asked, const ICharacterProvider& heroes)
{
	// The hero is looked up by the gadget's id, and if none is found the gadget counts as not
	// equipped.
	const std::shared_ptr<Character> owner = heroes.Find(asked.GadgetId);
	return owner && owner->GadgetSet().IsGadgetEquipped(asked.GadgetId);
}

void AddHeroConditions(Container& container)
{
	// A function left out of this list is never bound, and ConditionService then throws when
	// content asks for its record.
	AddRules<HasCharacterCondition, CharactersObtainedCountCondition, CharacterSquadSelectedCondition,
		HasNonDefaultSkinCondition, CharacterSkinSelectedCondition, CharacterSkinIsUnlockedOrObtainedCondition,
		CanObtainCharacterSkinGoalCondition, HasSkillCondition, CanLevelUpSkillCondition, CanGadgetEquipCondition,
		IsGadgetEquippedCondition>(container);
}

} // namespace rooftop
