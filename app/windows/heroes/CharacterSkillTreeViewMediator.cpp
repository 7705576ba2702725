/*
 * Fits the shared skill tree to heroes. The base class runs the tree and calls the overrides here
 * for what depends on the owner: the root skills, the ad placement and the analytics report. The
 * constructor gives it the hero selection, the hero skill service and the place of the tree within
 * the screen.
 */
#include "app/windows/heroes/CharacterSkillTreeViewMediator.h"

#include "app/windows/ViewSelectionProviders.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/rules/skills/ISkillProvider.h"

namespace rooftop {

namespace {

// Handed to the base as a function, so that the base needn't know which tree of the screen is
// meant.
SkillTreeViewModel& TreeOfHero(SkillsScreenViewModel& screen) { return screen.CharacterSkillTreeViewModel; }

} // namespace

CharacterSkillTreeViewMediator::CharacterSkillTreeViewMediator(SkillTreeServices& services,
	const ViewCharacterSelectionProvider& selection, ICharacterSkillService& skills,
	const ICharacterSkillConfiguration& configuration)
	: SkillTreeViewMediatorBase(services, selection, skills, configuration, TreeOfHero)
{
}

std::vector<SkillSlot> CharacterSkillTreeViewMediator::GetRootSkills(const CharacterId& hero) const
{
	return _skills.GetRootSkills(hero);
}

RewardedPlacementName CharacterSkillTreeViewMediator::RewardPlacement() const
{
	// Goes by the owner of the skill being shown, not by the selected hero. Ruved has a placement
	// of his own, the others share one.
	return _configuration.GetOwnerId(ShownSkill()) == CharacterId::Ruved ? RewardedPlacementName::HeroSkillOpenRuved
																		  : RewardedPlacementName::HeroSkillOpen;
}

void CharacterSkillTreeViewMediator::ReportObtained(const SkillId& skill, bool isForAd)
{
	const CharacterId hero = _configuration.GetOwnerId(skill);
	// Counted when the report is made, so a hero with four obtained skills at that moment is
	// reported with 4.
	const auto obtained = _services.Skills.GetAllObtainedSkills(hero);
	_services.Analytics.SkillUnlocked(hero, skill, static_cast<int>(obtained.size()), isForAd);
}

} // namespace rooftop
