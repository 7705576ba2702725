#pragma once

#include "base/ids/BattlePassSequenceId.h"
#include "base/records/Describe.h"
#include "metagame/info/IBattlePassContentInfo.h"

namespace rooftop {

struct BattlePassConfig : IBattlePassContentInfo
{
	int ExperienceRequired = 0; // in total, from the start

	DESCRIBED(BattlePassConfig)
};

// A track of the battle pass.
struct BattlePassSequenceConfig
{
	const BattlePassConfig& GetLevelConfig(int level) const;

	rooftop::BattlePassSequenceId BattlePassSequenceId;
	List<Owned<BattlePassConfig>> BattlePassSet; // from level 1, each dearer than the one before

	DESCRIBED(BattlePassSequenceConfig)
};

} // namespace rooftop
