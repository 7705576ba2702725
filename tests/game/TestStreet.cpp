#include "tests/game/TestStreet.h"

#include "base/Log.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/city/districts/DistrictStorages.h"
#include "game/missions/places/SpawnPointsManager.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

namespace {

struct NoDistricts final : IDistrictIdProvider
{
	DistrictId PlayerCurrentDistrictId() const override { return {}; }
	DistrictId GetDistrictId(const Vector3&) const override { return {}; }
};

} // namespace

TestStreet::TestStreet()
{
	Engine.Services().Bind<EffectsPoolsManger>().Single();
	Engine.Services().Bind<NoDistricts>().As<IDistrictIdProvider>().Single();
	Engine.Services().Bind<DistrictLockersStorage>().As<IDistrictLockersStorage>().Single();
	Engine.Services().Bind<SpawnPointsManager>().As<ISpawnPointsStorage>().Single();
	World.Load("Street");
	Engine.Frames(1);
}

TEST_F(TestStreet, HasAllThatIsAskedFor)
{
	const std::vector<LogLine>& logged = Log::Current().KeepLines();
	World.Load("Street");
	Engine.Frames(1);
	for (const LogLine& line : logged)
		ADD_FAILURE() << line.Message << " " << line.About;
}

} // namespace rooftop
