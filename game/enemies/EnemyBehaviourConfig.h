#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "engine/animation/HumanBone.h"
#include "engine/scene/LayerMask.h"
#include "game/enemies/BotsBrainId.h"

namespace rooftop {

struct ActiveSkillModel;
struct AnimatorTriggerInfo;
struct EnemyMovementTacticSettings;
struct SkillsSeriesConfig;
struct UnitStage;

// What a kind of enemy sees and hears, how long it looks for whom it lost, and how it dodges. Distances are metres, times
// seconds, pairs go from the least to the most.
struct EnemyBehaviourConfiguration
{
	// It sees whom it has in view, with nothing before any of these bones.
	float DetectionDistance = 40;
	float FieldOfView = 80; // degrees, half of them to each side
	LayerMask IgnoreLayersToDetectPlayerBones;
	List<HumanBone> DetectionBones = {HumanBone::Chest, HumanBone::Head};
	float DetectPlayerDelay = 1; // between two looks, once it has found somebody

	// It hears whomever is that near: the first while it suspects nothing, the second in a fight.
	float MinDetectRadius = 3;
	float MaxDetectRadius = 15;
	float NotifyAlliesDistance = 10; // who stands nearer learns of its targets

	// Whom it lost it looks for near the place where it saw him last, and then goes home.
	Vector2 LastTargetPositionRandomOffsetRange = {1, 4};
	float EnemyLooseTime = 5; // on the way there at most
	float EnemyStandTime = 3; // there
	float WanderMinPauseDuration = 0.5f;
	float WanderMaxPauseDuration = 1;
	float WanderMinDistance = 2;
	float WanderMaxDistance = 3;
	float WanderRate = 5; // how wildly it turns
	int WanderTargetRetries = 2;

	bool DoNotWaitForSkillCompletions = false;  // it may attack while one of its skills still runs
	bool UseCustomAttackSeriesCooldown = false; // that of each series
	bool UseThreatMaxValue = false;             // its blows can be seen coming from the start

	bool CanUseEvasion = false;
	std::shared_ptr<const ActiveSkillModel> EvadeSkillModel;
	float EvasionChance = 0.3f; // 1 is always; each time that it thinks of it
	int MaxEvasionsInARow = 5;  // until it attacks itself

	bool HasSpawningAnimation = false;
	Owned<AnimatorTriggerInfo> SpawningAnimation;

	DESCRIBED(EnemyBehaviourConfiguration)
};

// How a kind of enemy thinks and fights.
struct EnemyBehaviourConfig
{
	BotGroupId GroupId;             // with whom it shares its turns
	float AttackSeriesCooldown = 0; // seconds
	List<Owned<SkillsSeriesConfig>> Series = Empty;
	Owned<EnemyMovementTacticSettings> MovementTactics = New;
	rooftop::EnemyBehaviourConfiguration EnemyBehaviourConfiguration;
	List<Owned<UnitStage>> Stages = Empty; // of its health; the first that fits counts

	DESCRIBED(EnemyBehaviourConfig)
};

} // namespace rooftop
