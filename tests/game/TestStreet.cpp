/*
 * Binds the services a street needs, some real and some that ignore what they are told, then loads
 * the street and runs one frame. The bindings have to come before the load, because things in the
 * scene ask for them.
 */
#include "tests/game/TestStreet.h"

#include "base/Log.h"
#include "game/audio/music/IAudioMixerSnapshotReplacer.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/city/districts/DistrictStorages.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/skills/webs/WebHandle.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

namespace {

struct NoPoints final : ISpawnPointsStorage
{
	void Add(const SpawnPointId&, SceneObject&) override {}
	void Clear() override {}
};

struct NoDistricts final : IDistrictIdUpdater
{
	void SetPlayerCurrentDistrictId(const DistrictId&) override {}
};

struct SameEverywhere final : IAudioMixerSnapshotReplacer
{
	void AddSnapshotReplacementWithDelay(MixerSnapshotType, MixerSnapshotType) override {}
	void RemoveSnapshotReplacementWithDelay(MixerSnapshotType) override {}
};

} // namespace

TestStreet::TestStreet()
{
	Engine.Services().Bind<EffectsPoolsManger>().Single();
	Engine.Services().Bind<NoPoints>().As<ISpawnPointsStorage>().Single();
	Engine.Services().Bind<NoDistricts>().As<IDistrictIdUpdater>().Single();
	Engine.Services().Bind<DistrictVolumesStorage>().As<IDistrictVolumesStorage>().Single();
	Engine.Services().Bind<SameEverywhere>().As<IAudioMixerSnapshotReplacer>().Single();
	Engine.Services().Bind<WebHandlesProvider>().As<IWebHandlesProvider>().Single();
	World.Load("Street");
	Engine.Frames(1);
}

TEST_F(TestStreet, HasAllThatIsAskedFor)
{
	// The constructor has already loaded the street before lines were kept, so it is loaded again
	// to have its messages recorded. The list is held by reference and grows meanwhile; each line
	// in it becomes a failure of its own.
	const std::vector<LogLine>& logged = Log::Current().KeepLines();
	World.Load("Street");
	Engine.Frames(1);
	for (const LogLine& line : logged)
		ADD_FAILURE() << line.Message << " " << line.About;
}

} // namespace rooftop
