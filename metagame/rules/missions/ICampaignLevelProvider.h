#pragma once

namespace rooftop {

// How far the player has come, which opens most features.
class ICampaignLevelProvider
{
public:
	virtual ~ICampaignLevelProvider() = default;

	virtual int CurrentLevel() const = 0;                 // to be played next, from 1
	virtual int LevelsCompleted() const = 0;
	virtual int CurrentCampaignPlusSideLevel() const = 0; // with the completed side missions
};

} // namespace rooftop
