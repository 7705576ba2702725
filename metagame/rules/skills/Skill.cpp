/*
 * Reads a skill's id and level from its state and the rest from the configuration, by that id. The
 * state is held through a shared_ptr, so LevelUp changes the level for all who share it. The
 * object keeps no copies, so each call goes by the current level.
 */
#include "metagame/rules/skills/Skill.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "metagame/config/skills/ISkillConfigurationBase.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/state/SkillState.h"

namespace rooftop {

Skill::Skill(std::shared_ptr<SkillState> state, const ISkillConfigurationBase& configuration)
	: _state(std::move(state)), _configuration(configuration)
{
	AssertUtils::NotNull(_state, "state");
}

SkillId Skill::Id() const { return _state->Id; }
int Skill::Level() const { return _state->Level; }
int Skill::MaxLevel() const { return _configuration.GetMaxLevel(Id()); }

const IPrice& Skill::LevelUpPrice() const
{
	// Comes first so that the configuration isn't asked for a price past the last level. With a
	// maximum of 3, level 2 asks for the price under 2, and level 3 gives the zero price.
	if (HasMaxLevel())
		return ResourcePrice::Zero;
	const IPrice* price = _configuration.GetLevelUpPrice(Id(), Level());
	AssertUtils::NotNull(price, "price");
	return *price;
}

void Skill::LevelUp()
{
	// Refuses a level above the maximum as well, since HasMaxLevel tests for at least the maximum.
	if (HasMaxLevel())
		throw InvalidOperationException("The skill can't level up now");
	CountUp(_state->Level);
}

LocalizationId Skill::LocalizedNameKey() const { return _configuration.GetLocalizedNameKey(Id()); }

LocalizationId Skill::LocalizedDescriptionKey() const
{
	return _configuration.GetLocalizedDescriptionKey(Id());
}

SpriteAssetId Skill::IconId() const { return _configuration.GetIconId(Id()); }
SpriteAssetId Skill::PreviewIconId() const { return _configuration.GetPreviewIconId(Id()); }
VideoClipAssetId Skill::VideoClipId() const { return _configuration.GetVideoClipId(Id()); }
const List<SkillComboItemData>& Skill::ComboSequence() const { return _configuration.GetComboSequence(Id()); }

} // namespace rooftop
