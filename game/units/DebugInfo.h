/*
 * Holds a picture of a unit at one moment as flags and texts. DebugInfo gathers the smaller
 * records, in which a skill or a reaction stands beside its status.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct DebugInfoState
{
	bool IsClimbing = false;
	bool IsMoving = false;
	bool IsSitting = false;
	bool IsOnGround = false;
	bool IsWallRunning = false;

	DESCRIBED(DebugInfoState)
};

struct DebugInfoSkill
{
	std::string Key;
	std::string Status;

	DESCRIBED(DebugInfoSkill)
};

struct DebugInfoReaction
{
	std::string Type;
	std::string Status;

	DESCRIBED(DebugInfoReaction)
};

// What a unit is doing, for the log and the testers' panel.
struct DebugInfo
{
	std::string BodyPosition;
	std::string BodyVelocity;
	DebugInfoState CharacterState;
	List<std::string> Attributes = Empty;
	Text CurrentMoveTactic;
	List<DebugInfoSkill> ActiveSkills = Empty;
	// Active and stored reactions have the same entry type, so only the list tells them apart.
	List<DebugInfoReaction> ActiveReactions = Empty;
	List<DebugInfoReaction> StoredReactions = Empty;

	DESCRIBED(DebugInfo)
};

} // namespace rooftop
