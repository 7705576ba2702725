#pragma once

namespace rooftop {

struct DistrictId;

// They show the screen of a level that the player has just reached, and what it brings.

class IBattlePassLevelUpNotifier
{
public:
	virtual ~IBattlePassLevelUpNotifier() = default;

	virtual void Notify(int level) = 0;
};

class IDistrictProgressionLevelUpNotifier
{
public:
	virtual ~IDistrictProgressionLevelUpNotifier() = default;

	virtual void Notify(const DistrictId& districtId, int level) = 0;
};

} // namespace rooftop
