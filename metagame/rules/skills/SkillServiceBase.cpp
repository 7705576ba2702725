/*
 * Carries out what hero and gadget skill services share. Questions about the tree go to the tree
 * model, with the owner found through the configuration, and ownership is read from the skill set.
 * Obtain checks with CanObtain, then takes the payment and reports it unless the skill is free,
 * and applies the skill as content last.
 */
#include "metagame/rules/skills/SkillServiceBase.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/skills/ISkillConfigurationBase.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/Game.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/rules/skills/IGadgetSkillService.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skills/ISkillTreeModelBase.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/skills/SkillSet.h"
#include "metagame/rules/wallet/IPriceModel.h"

namespace rooftop {

template<class Interface>
bool SkillServiceBase<Interface>::IsObtained(SkillId skillId) const
{
	return _skillSet.Get().HasSkill(skillId);
}

template<class Interface>
bool SkillServiceBase<Interface>::CanObtain(SkillId skillId, bool isForFree) const
{
	// An id without an owner here gives false and not an error, so callers may ask about skills of
	// the other kind.
	std::optional<OwnerId> owner = _configuration.TryGetOwnerId(skillId);
	if (!owner || !_trees.CanObtainSkill(*owner, skillId))
		return false;
	if (isForFree)
		return true;
	// Reached only when the tree allows the skill, so the price is that of a skill not yet
	// obtained.
	return _prices.CanPayPrice(Game(_storage.Get()).Inventory(), _skills.Get(skillId)->LevelUpPrice());
}

template<class Interface>
bool SkillServiceBase<Interface>::HasObtainedParentSkills(SkillId skillId) const
{
	// Leaves out the price, so this can be true while CanObtain is false for lack of resources.
	return _trees.CanObtainSkill(_configuration.GetOwnerId(skillId), skillId);
}

template<class Interface>
void SkillServiceBase<Interface>::Obtain(SkillId skillId, bool isForFree,
	std::optional<MissionFamily> missionFamilyCompleted)
{
	// Checked again here, so callers need not ask CanObtain first. The owner may be what is
	// lacking, hence the empty id as a fallback in the message.
	if (!CanObtain(skillId, isForFree))
		throw InvalidOperationException(Format("Can't obtain skill {0} for owner {1}", skillId,
			_configuration.TryGetOwnerId(skillId).value_or(OwnerId())));
	// A free skill skips both payment and report, so the mission passed in is then not used.
	if (!isForFree)
	{
		// The price belongs to the skill's current level, so paying and reporting must both come
		// before the content is applied.
		std::shared_ptr<Skill> skill = _skills.Get(skillId);
		_prices.PayPrice(Game(_storage.Get()).Inventory(), skill->LevelUpPrice());
		(_cashFlow.*_spentOn)(*skill, missionFamilyCompleted); // still at the level whose price was paid
	}
	_contents.TryApplyContent(std::make_shared<SkillContent>(skillId, 1));
}

template<class Interface>
std::vector<SkillSlot> SkillServiceBase<Interface>::GetChildSkills(SkillId skillId) const
{
	return _trees.GetChildSkills(_configuration.GetOwnerId(skillId), skillId);
}

template<class Interface>
void SkillServiceBase<Interface>::RemoveAllTemporary()
{
	_skillSet.Get().RemoveAllTemporarySkills();
	// Saved at once, so that the removal is in the stored state as well.
	_storage.Save();
}

template<class Interface>
std::vector<std::shared_ptr<Skill>> SkillServiceBase<Interface>::GetUnlockedSkills(OwnerId ownerId) const
{
	return _trees.GetUnlockedSkills(ownerId);
}

template<class Interface>
std::vector<SkillSlot> SkillServiceBase<Interface>::GetRootSkills(OwnerId ownerId) const
{
	return _trees.GetRootSkills(ownerId);
}

// The method bodies are in this source file, so other files can link only against the versions
// made here. A further kind of owner needs its own line.
template class SkillServiceBase<ICharacterSkillService>;
template class SkillServiceBase<IGadgetSkillService>;

} // namespace rooftop
