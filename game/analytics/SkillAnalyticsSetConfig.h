#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/SkillId.h"
#include "base/records/Describe.h"
#include "base/text/Text.h"
#include "game/analytics/CustomAnalyticsSkillEventType.h"

#include <optional>

namespace rooftop {

// By what the use of a skill is recognised.
enum class SkillAnalyticsKeyPairType
{
	SkillId = 0,
	SkillModelId = 1,
	MovementStateType = 2,
	CustomEvent = 3,
};
ENUM(SkillAnalyticsKeyPairType, SkillId, SkillModelId, MovementStateType, CustomEvent)

struct SkillAnalyticsKeyPair
{
	SkillAnalyticsKeyPairType KeyPairType = SkillAnalyticsKeyPairType::SkillId;

	// Of these, only the member that the type names counts.
	Text SkillModelId;
	rooftop::SkillId SkillId;
	Text MovementStateType; // the state's class: "WallRunningMovementState"
	CustomAnalyticsSkillEventType AnalyticsSkillEventType = CustomAnalyticsSkillEventType::None;

	int AnalyticsId = 0; // by which the studio's figures know the skill

	DESCRIBED(SkillAnalyticsKeyPair)
};

// Which uses of a hero's skills are counted.
struct SkillAnalyticsConfig
{
	rooftop::CharacterId CharacterId;
	List<SkillAnalyticsKeyPair> SkillsAnalytics = Empty;
	List<std::string> ExcludedSkillsByModelId = Empty; // never counted

	// The studio's number of the first that matches; none if it isn't counted.
	std::optional<int> FindSkill(std::string_view key) const; // a skill's id, or its model's
	std::optional<int> FindMovement(std::string_view state) const;
	std::optional<int> FindEvent(CustomAnalyticsSkillEventType event) const;
	bool IsExcluded(std::string_view model) const;

	DESCRIBED(SkillAnalyticsConfig)
};

struct SkillAnalyticsSetConfig
{
	List<SkillAnalyticsConfig> Heroes = Empty;

	// For heroes who aren't listed, one that counts nothing.
	const SkillAnalyticsConfig& Get(const CharacterId& hero) const;

	DESCRIBED(SkillAnalyticsSetConfig)
};

} // namespace rooftop
