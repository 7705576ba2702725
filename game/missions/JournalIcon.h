#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/text/Format.h"
#include "game/missions/IndicatorType.h"

namespace rooftop {

// The picture by which the player is told of a mission of that kind.
inline SpriteAssetId JournalIconOf(IndicatorType type) { return SpriteAssetId(Format("MissionsJournal_{0}_icon", type)); }

} // namespace rooftop
