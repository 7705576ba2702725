#pragma once

#include "base/maths/Quaternion.h"
#include "base/records/Describe.h"

namespace rooftop {

// Where somebody stands, and where he looks.
struct SpawnPlace
{
	Vector3 Position;
	Quaternion Rotation = Quaternion::Identity;
};

struct SpawnCircle
{
	float CircleSchemeRadius = 0;
	int MaxEnemyAmount = 0;

	DESCRIBED(SpawnCircle)
};

// Rings around the anchor, the inner one first. Everybody looks at the anchor. The rings don't turn with it.
struct CircleSpawnScheme
{
	List<SpawnCircle> Circles = Empty;
	float MinRandomEnemyDistance = 0.1f; // how far somebody may be from his exact place
	float MaxRandomEnemyDistance = 0.5f;

	SpawnPlace GetSpawnPosition(const SpawnPlace& anchor, int unitIndex, int totalUnitsCount) const;

	DESCRIBED(CircleSpawnScheme)
};

// One at the anchor, and the others in front of him: sectors of rings, filled from the middle.
struct CrowdSpawnScheme
{
	List<SpawnCircle> Circles = Empty;
	float MinRandomEnemyDistance = 0.1f;
	float MaxRandomEnemyDistance = 0.5f;
	float SectorAngle = 60;

	SpawnPlace GetSpawnPosition(const SpawnPlace& anchor, int unitIndex) const;

	DESCRIBED(CrowdSpawnScheme)
};

struct SpawnLine
{
	float LineWidthGaps = 0; // between neighbours
	int MaxEnemyAmount = 0;

	DESCRIBED(SpawnLine)
};

// One at the anchor, and the others in rows before him.
struct LineSpawnScheme
{
	List<SpawnLine> Lines = Empty;
	float EnemyLineDistance = 0;
	float DistanceBetweenLines = 0;
	bool CenterLines = false; // also centres lines with an even number of enemies

	SpawnPlace GetSpawnPosition(const SpawnPlace& anchor, int unitIndex, int totalUnitsCount) const;

	DESCRIBED(LineSpawnScheme)
};

enum class SpawnVariantType
{
	Circle = 0,
	Crowd = 1,
	Line = 2,
	Single = 3,
};
ENUM(SpawnVariantType, Circle, Crowd, Line, Single)

// How enemies stand who are born together. Who finds no place in his scheme stands at the anchor.
struct SpawnVariantsConfig
{
	rooftop::CircleSpawnScheme CircleSpawnScheme;
	rooftop::CrowdSpawnScheme CrowdSpawnScheme;
	rooftop::LineSpawnScheme LineSpawnScheme;

	SpawnPlace GetSpawnPosition(
		SpawnVariantType type, const SpawnPlace& anchor, int unitIndex, int totalUnitsCount) const;

	DESCRIBED(SpawnVariantsConfig)
};

} // namespace rooftop
