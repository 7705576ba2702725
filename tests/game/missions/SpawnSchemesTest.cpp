#include "base/maths/Vector3.h"
#include "base/text/Format.h"
#include "game/missions/SpawnVariantsConfig.h"

#include <cmath>

using namespace rooftop;

namespace {

// Without chance: rings of radius 2 and 4, rows 1 m apart with gaps of 2 m.
SpawnVariantsConfig Exact(int firstRow)
{
	SpawnVariantsConfig config;
	config.CircleSpawnScheme = {.Circles = {{2, firstRow}, {4, 12}}, .MinRandomEnemyDistance = 0, .MaxRandomEnemyDistance = 0};
	config.CrowdSpawnScheme = {.Circles = {{2, firstRow}, {4, 12}}, .MinRandomEnemyDistance = 0, .MaxRandomEnemyDistance = 0};
	config.LineSpawnScheme = {.Lines = {{2, firstRow}, {2, 4}}, .EnemyLineDistance = 3, .DistanceBetweenLines = 1};
	return config;
}

// Where they stand around the anchor, x to the right and z ahead, and whether they look at it.
std::string Places(const SpawnVariantsConfig& config, SpawnVariantType type, int count, float turn = 0)
{
	const SpawnPlace anchor{{10, 0, 10}, Quaternion::FromEuler({0, turn, 0})};
	std::string text;
	for (int i = 0; i < count; ++i)
	{
		const SpawnPlace place = config.GetSpawnPosition(type, anchor, i, count);
		const Vector3 offset = place.Position - anchor.Position;
		text += Format("({0}, {1}) ", std::lround(offset.x * 10), std::lround(offset.z * 10));
		if (type == SpawnVariantType::Circle)
		{
			EXPECT_EQ(place.Rotation * Vector3::Forward, -offset.Normalized());
		}
	}
	return text;
}

} // namespace

TEST(SpawnSchemesTest, EnemiesStandAsTheirSchemeSays)
{
	using enum SpawnVariantType;
	SpawnVariantsConfig config = Exact(6);
	EXPECT_EQ(Places(config, Circle, 4), "(0, 20) (20, 0) (0, -20) (-20, 0) ");
	EXPECT_EQ(Places(config, Circle, 4, 90), Places(config, Circle, 4)) << "rings don't turn";
	EXPECT_EQ(Places(config, Circle, 7), "(0, 20) (17, 10) (17, -10) (0, -20) (-17, -10) (-17, 10) (0, 40) ");
	EXPECT_EQ(Places(config, Single, 2), "(0, 0) (0, 0) ");

	// A sector of 60 degrees has two of twelve places, one of six and none of three.
	EXPECT_EQ(Places(Exact(12), Crowd, 4), "(0, 0) (0, 20) (-10, 17) (0, 40) ");
	EXPECT_EQ(Places(Exact(12), Crowd, 2, 90), "(0, 0) (20, 0) ");
	EXPECT_EQ(Places(config, Crowd, 3), "(0, 0) (0, 20) (0, 40) ");
	EXPECT_EQ(Places(Exact(3), Crowd, 5), "(0, 0) (0, 40) (-20, 35) (0, 0) (0, 0) ");

	// Odd rows have somebody in the middle, others only if they aren't centred.
	EXPECT_EQ(Places(Exact(3), Line, 6), "(0, 0) (0, 30) (-20, 30) (20, 30) (0, 40) (-20, 40) ");
	config.LineSpawnScheme.CenterLines = true;
	EXPECT_EQ(Places(config, Line, 5), "(0, 0) (10, 30) (-10, 30) (30, 30) (-30, 30) ");
	const SpawnPlace turned{{}, Quaternion::FromEuler({0, 90, 0})};
	EXPECT_EQ(config.GetSpawnPosition(Line, turned, 1, 2).Rotation, Quaternion::FromEuler({0, -90, 0}));
}
