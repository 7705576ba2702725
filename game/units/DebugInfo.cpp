/*
 * Lists the fields of the debug records, both the small ones and the DebugInfo that holds them.
 */
#include "game/units/DebugInfo.h"

namespace rooftop {

DESCRIBE(DebugInfoState, IsClimbing, IsMoving, IsSitting, IsOnGround, IsWallRunning)
DESCRIBE(DebugInfoSkill, Key, Status)
DESCRIBE(DebugInfoReaction, Type, Status)
DESCRIBE(DebugInfo, BodyPosition, BodyVelocity, CharacterState, Attributes, CurrentMoveTactic, ActiveSkills,
	ActiveReactions, StoredReactions)

} // namespace rooftop
