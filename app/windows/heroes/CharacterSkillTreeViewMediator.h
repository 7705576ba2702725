/*
 * Declares the hero's version of the skill tree, with CharacterId as the type that owns the
 * skills.
 */
#pragma once

#include "app/windows/heroes/SkillTreeViewMediatorBase.h"

namespace rooftop {

class ICharacterSkillConfiguration;
class ICharacterSkillService;
class ViewCharacterSelectionProvider;

class CharacterSkillTreeViewMediator final : public SkillTreeViewMediatorBase<CharacterId>
{
public:
	CharacterSkillTreeViewMediator(SkillTreeServices& services, const ViewCharacterSelectionProvider& selection,
		ICharacterSkillService& skills, const ICharacterSkillConfiguration& configuration);

private:
	// The overrides are private because they are meant to be reached through the base, not called
	// on this class.
	std::vector<SkillSlot> GetRootSkills(const CharacterId& hero) const override;
	RewardedPlacementName RewardPlacement() const override;
	void ReportObtained(const SkillId& skill, bool isForAd) override;
};

} // namespace rooftop
