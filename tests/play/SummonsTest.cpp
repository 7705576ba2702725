/*
 * Equips a hero with a gadget through the debug panel, lets the game be played, and watches the
 * helpers it summons: that they appear, are heard shooting, and are gone once the mission is lost
 * or won.
 */
#include "base/events/SignalBus.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/signals/MissionSignals.h"
#include "game/skills/gadgets/FireflyDrone.h"
#include "game/skills/gadgets/StunTurret.h"
#include "tests/play/PlayedGame.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct SummonsTest : GameRuns
{
	PlayedGame Game{Folder, 1};

	// Unlocking comes first, since the hero and the gadget are then picked from what is available.
	// The gadget goes on last, when its hero is already being played.
	void PutOn(std::string_view hero, std::string_view gadget)
	{
		auto& panel = *Game.Get<IDebugOptionsPanel>();
		panel.Use("Unlock All Characters and All Skills");
		panel.Use(Format("Select Character = {0}; Play Character", hero));
		panel.Use(Format("Select Gadget = {0}; Gadgets/Equip", gadget));
	}

	static bool IsHeard(std::string_view sound)
	{
		// The sound's object may not be there yet, which counts as silence. One that is found must
		// have an AudioSource.
		const SceneObject* source = Scenes::Current().FindObject(sound);
		return source && source->Find<AudioSource>()->IsPlaying();
	}

	template<class Model>
	bool Has() { return Game.Engine.Services().Resolve<ISummonsManager>().HasAny<Model>(); }
};

} // namespace

TEST_F(SummonsTest, ThePlayerPlacesTurretsAndTheyGoWithALostMission)
{
	PutOn("Korvex", "StunTurret");
	Game.Play();
	ASSERT_TRUE(Game.Until([&] { return Has<StunTurretModel>(); }));
	EXPECT_TRUE(Game.Until([] { return IsHeard("turretShot"); }));
	Game.Engine.Services().Signals().Tell(MissionRestartSignal{});
	// No frame passes after the signal, so the turrets must go while it is being told.
	EXPECT_FALSE(Has<StunTurretModel>());
	EXPECT_TRUE(Game.PlayMissions(1));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(SummonsTest, DronesComeToTheirHerosFightAndGoAfterIt)
{
	PutOn("Vurever", "FireflyDrone");
	Game.Play();
	ASSERT_TRUE(Game.Until([&] { return Has<FireflyDroneModel>(); }));
	EXPECT_TRUE(Game.Until([] { return IsHeard("heroGunShot"); }));
	ASSERT_TRUE(Game.PlayMissions(1));
	// Unlike the turrets above, the drones may take some time to leave.
	EXPECT_TRUE(Game.Until([&] { return !Has<FireflyDroneModel>(); }));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}
