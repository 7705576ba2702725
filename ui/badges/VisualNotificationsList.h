#pragma once

#include "base/ids/CharacterId.h"

#include <string>

namespace rooftop {

// The keys under which badges are counted.
struct VisualNotificationsList
{
	// Keys for all heroes together.
	static constexpr const char* AvailableCharacterSkillsUpgrades = "TotalAvailableCharacterSkillsUpgrades";
	static constexpr const char* AvailableGadgetsUpgrades = "TotalAvailableGadgetsUpgrades";
	static constexpr const char* AvailableCharacterSkins = "TotalAvailableCharacterSkins";

	static constexpr const char* DailyRewardReset = "DailyRewardReset";
	static constexpr const char* SubscriptionDailyRewardUpdate = "SubscriptionDailyRewardUpdate"; // 1 if it can be claimed
	static constexpr const char* WeeklyDailyRewardAvailable = "WeeklyDailyRewardAvailable";       // likewise

	// Keys for a single hero.
	static std::string SkillsOf(CharacterId hero) { return std::string(hero.View()) + "_skills"; }
	static std::string GadgetsOf(CharacterId hero) { return std::string(hero.View()) + "_gadgets"; }
	static std::string SkinsOf(CharacterId hero) { return std::string(hero.View()) + "_skins"; }
};

} // namespace rooftop
