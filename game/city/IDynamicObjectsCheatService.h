#pragma once

namespace rooftop {

// What testers may switch and change in the living city. The next change of the quality level resets all but the first.
class IDynamicObjectsCheatService
{
public:
	virtual ~IDynamicObjectsCheatService() = default;

	virtual bool& DisableGridService() = 0; // the same cells stay active
	virtual bool& DisableNpcUpdate() = 0;   // nobody comes, but where the player reaches new cells
	virtual bool& DisableCarUpdate() = 0;
	virtual bool& DisableNpcShuffle() = 0;  // cells are filled in their order
	virtual bool& DisableCarShuffle() = 0;
	virtual int& NPCMaxAmount() = 0;
	virtual int& NPCTargetAmount() = 0;
	virtual int& CarsMaxAmount() = 0;
	virtual int& CarsTargetAmount() = 0;
};

} // namespace rooftop
