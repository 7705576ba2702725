/*
 * Checks random numbers from the service down to the helpers built on it. A service made from a
 * seed gives a fixed sequence, and drawing moves it on, so the order of calls matters.
 * RandomSeedProvider holds the seed from which RandomServiceProvider makes the default service,
 * and setting a seed replaces that service. Spread is tested by counting many draws under fixed
 * seeds, so these tests give the same result on each run.
 */
#include "base/Context.h"
#include "base/Errors.h"
#include "base/maths/Vector3.h"
#include "base/random/DefaultRandomService.h"
#include "base/random/NicknameGenerator.h"
#include "base/random/RandomSeedProvider.h"
#include "base/random/RandomServiceProvider.h"
#include "base/random/RandomUtility.h"

using namespace rooftop;

namespace {

// Takes its numbers from the service one after another, so two calls on one service give different
// lists, while services that start from the same seed give equal ones.
std::vector<int> Draw(IRandomService& service, int count = 8)
{
	std::vector<int> numbers;
	while (count-- > 0)
		numbers.push_back(service.Range(0, 1000));
	return numbers;
}

} // namespace

// Saved games rely on these very numbers: a change gives players other offers after an update.
TEST(Random, OneSeedGivesTheSameNumbersForEver)
{
	// The expectations below continue one sequence, so adding, removing or reordering a draw
	// changes the numbers that follow.
	DefaultRandomService service(12345);
	EXPECT_THAT(Draw(service, 6), testing::ElementsAre(133, 204, 119, 176, 506, 337));
	EXPECT_EQ(service.Range(0.0, 1.0), 0.12265221496336498);
	EXPECT_EQ(service.Range(-5.0f, 5.0f), -0.68541425f);
	EXPECT_EQ(service.Range(INT_MIN, INT_MAX), -86818760);
}

TEST(Random, RangesKeepTheirBounds)
{
	DefaultRandomService service(1);
	std::array<int, 5> found = {};
	for (int i = 0; i < 5000; ++i)
	{
		// For whole numbers the upper bound is left out: -2 to 3 gives five values, moved by 2 to
		// the indices 0 to 4. A drawn 3 would write past the array.
		++found[service.Range(-2, 3) + 2];
		float share = service.Range(2.0f, 4.0f);
		EXPECT_TRUE(share >= 2 && share <= 4);
		Vector3 point = service.InsideUnitSphere();
		EXPECT_TRUE(std::abs(point.x) <= 1 && std::abs(point.y) <= 1 && std::abs(point.z) <= 1);
		EXPECT_FALSE(service.CheckChance(0) || service.CheckChanceInPercents(0));
		EXPECT_TRUE(service.CheckChance(1) && service.CheckChanceInPercents(100));
	}
	for (int count : found)
		EXPECT_NEAR(count, 1000, 150);
	EXPECT_EQ(service.Range(5, 5), 5);
	EXPECT_THROW(service.Range(3, 2), ArgumentOutOfRangeException);
}

TEST(Random, PointsFillTheWholeDiscAndSphereAlike)
{
	Random random(1);
	constexpr int Count = 8000;
	int innerDisc = 0;
	int innerSphere = 0;
	Vector2 discSum;
	Vector3 sphereSum;
	for (int i = 0; i < Count; ++i)
	{
		const Vector2 onDisc = random.InDisc();
		const Vector3 inSphere = random.InSphere();
		ASSERT_LE(onDisc.Length(), 1.00001f);
		ASSERT_LE(inSphere.Length(), 1.00001f);
		// Half the radius covers a quarter of the disc's area but an eighth of the sphere's
		// volume, so 2000 and 1000 of the 8000 points are expected, give or take 160. Drawing the
		// radius evenly would put half of them inside.
		innerDisc += onDisc.Length() < 0.5f;
		innerSphere += inSphere.Length() < 0.5f;
		discSum += onDisc;
		sphereSum += inSphere;
	}
	EXPECT_NEAR(innerDisc, Count / 4, Count / 50);
	EXPECT_NEAR(innerSphere, Count / 8, Count / 50);
	EXPECT_LT((discSum / Count).Length(), 0.02f);
	EXPECT_LT((sphereSum / Count).Length(), 0.02f);
}

TEST(Random, ASeedStartsTheDefaultServiceAnew)
{
	Context context;
	std::shared_ptr<IRandomService> old = RandomServiceProvider::GetDefault();
	Guid seed = RandomSeedProvider::GuidSeed();
	EXPECT_EQ(old, RandomServiceProvider::GetDefault());
	std::vector<int> first = Draw(*old);

	// Setting the seed makes a new default service at the start of the sequence, even when the
	// seed is the same as before. The old service, still held here, goes on from where it was.
	RandomSeedProvider::SetGuid(seed);
	EXPECT_EQ(Draw(*RandomServiceProvider::GetDefault()), first);
	RandomSeedProvider::SetGuid(seed);
	EXPECT_EQ(Draw(*RandomServiceProvider::GetDefault()), first);
	EXPECT_NE(Draw(*old), first);
	EXPECT_EQ(Draw(*RandomServiceProvider::Create(seed.Hash())), first);

	// A newer Context has a seed of its own, so state from the first doesn't carry over.
	Context other;
	EXPECT_NE(RandomSeedProvider::GuidSeed(), seed);
}

TEST(RandomUtility, Picks)
{
	Context context;
	std::vector<int> numbers = {3, 1, 3, 2};
	// A set holds no value twice: these four numbers have three different values, so asking for
	// three gives them all and asking for four throws.
	std::vector<int> set = RandomUtility::GetRandomSet(numbers, 3);
	EXPECT_THAT(set, testing::UnorderedElementsAre(1, 2, 3));
	EXPECT_THAT(RandomUtility::GetRandomSet(numbers, 0), testing::IsEmpty());
	EXPECT_THROW(RandomUtility::GetRandomSet(numbers, 4), ArgumentOutOfRangeException);
	EXPECT_THAT(numbers, testing::Contains(RandomUtility::GetRandom(numbers)));
	EXPECT_THROW(RandomUtility::GetRandom(std::vector<int>()), ArgumentOutOfRangeException);

	// Without weights the index is 0, so a caller has to check for an empty list before using it.
	EXPECT_EQ(RandomUtility::GetWeightedRandomIndex({}), 0);
	EXPECT_EQ(RandomUtility::GetWeightedRandomIndex(std::vector<float>{0, 0, 5}), 2);
}

TEST(NicknameGenerator, OnlyTheFirstDigitMayBeZero)
{
	DefaultRandomService service(7);
	for (int i = 0; i < 200; ++i)
		EXPECT_THAT(NicknameGenerator::GeneratePlayerNickname(service),
			testing::MatchesRegex("Player[0-9][1-9][1-9][1-9][1-9]"));
}
