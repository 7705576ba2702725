/*
 * Holds one debug switch, off at first, which is changed through ICheatOptions and read through
 * IFireflyDroneCheatOptions.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "game/skills/IFireflyDroneCheatOptions.h"

namespace rooftop {

class FireflyDroneCheatOptions final : public ICheatOptions, public IFireflyDroneCheatOptions
{
public:
	void ListOptions(DebugOptions& options) override;
	bool ShowAttackSphere() const override { return _showAttackSphere; }

private:
	bool _showAttackSphere = false;
};

} // namespace rooftop
