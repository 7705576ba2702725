/*
 * Implements the skill queries that heroes and gadgets have in common. Each call gets the config
 * from the provider and reaches the facade's own SkillIndex through Index(). The getters go
 * through GetSkillConfig and fail for an unknown skill, while IsExists and TryGetOwnerId tell of
 * it in their result.
 */
#include "metagame/config/skills/SkillConfigurationBase.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/GameConfigIndexes.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/config/skills/SkillConfig.h"

namespace rooftop {

template<class Interface>
const List<SkillId>& SkillConfigurationBase<Interface>::GetChildSkills(SkillId skillId) const
{
	return GetSkillConfig(skillId).UnlockSkills;
}

template<class Interface>
int SkillConfigurationBase<Interface>::GetMaxLevel(SkillId skillId) const
{
	// This is the highest Level, not the number of records: levels 0, 1, 2 and 3 give 3.
	return Greatest(GetSkillConfig(skillId).Levels, &SkillLevelConfig::Level);
}

template<class Interface>
const IPrice* SkillConfigurationBase<Interface>::GetLevelUpPrice(SkillId skillId, int currentLevel) const
{
	// The price is kept with the level that is left, so currentLevel 2 gives the price from 2 to
	// 3. A level without a record fails, but a record without a price gives null.
	return GetSkillConfig(skillId).GetLevelConfig(currentLevel).LevelUpPrice.Get();
}

template<class Interface>
bool SkillConfigurationBase<Interface>::IsExists(SkillId skillId) const
{
	// The pointer found converts to true. Unlike in the getters, an empty id isn't asserted
	// against here.
	return Index().FindSkillConfig(skillId);
}

template<class Interface>
LocalizationId SkillConfigurationBase<Interface>::GetLocalizedNameKey(SkillId skillId) const
{
	return GetSkillConfig(skillId).LocalizedNameKey;
}

template<class Interface>
LocalizationId SkillConfigurationBase<Interface>::GetLocalizedDescriptionKey(SkillId skillId) const
{
	return GetSkillConfig(skillId).LocalizedDescriptionKey;
}

template<class Interface>
VideoClipAssetId SkillConfigurationBase<Interface>::GetVideoClipId(SkillId skillId) const
{
	return GetSkillConfig(skillId).VideoClipId;
}

template<class Interface>
SpriteAssetId SkillConfigurationBase<Interface>::GetIconId(SkillId skillId) const
{
	return GetSkillConfig(skillId).IconId;
}

template<class Interface>
SpriteAssetId SkillConfigurationBase<Interface>::GetPreviewIconId(SkillId skillId) const
{
	return GetSkillConfig(skillId).PreviewIconId;
}

template<class Interface>
const List<SkillComboItemData>& SkillConfigurationBase<Interface>::GetComboSequence(SkillId skillId) const
{
	return GetSkillConfig(skillId).ComboSequence;
}

template<class Interface>
auto SkillConfigurationBase<Interface>::TryGetOwnerId(SkillId skillId) const -> std::optional<OwnerId>
{
	AssertUtils::NotEmpty(skillId, "skillId");
	// The index returns a pointer to its own entry, so the id is copied into the result.
	const OwnerId* owner = Index().FindOwnerId(skillId);
	return owner ? std::optional(*owner) : std::nullopt;
}

template<class Interface>
auto SkillConfigurationBase<Interface>::Index() const -> const SkillIndex<OwnerId>&
{
	// The indexes are asked for by config on every call, so they belong to the config that the
	// provider returns now. `_index` then selects the heroes' or the gadgets' one.
	return GameConfigIndexes::Of(_provider.Get()).*_index;
}

template<class Interface>
const SkillConfig& SkillConfigurationBase<Interface>::GetSkillConfig(SkillId skillId) const
{
	AssertUtils::NotEmpty(skillId, "skillId");
	return Found(Index().FindSkillConfig(skillId), "Can't find {0} with id {1}", "SkillConfig", skillId);
}

// The method bodies are visible only here, so the facades depend on these two instantiations.
// Another interface would need its own line.
template class SkillConfigurationBase<ICharacterSkillConfiguration>;
template class SkillConfigurationBase<IGadgetSkillConfiguration>;

} // namespace rooftop
