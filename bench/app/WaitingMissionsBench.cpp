#include "app/composition/GameStart.h"
#include "app/player/PhoneHands.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/ICityCrowdService.h"
#include "game/city/ISceneGridService.h"
#include "game/missions/IMissionFamily.h"
#include "game/missions/MissionServices.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

#include <algorithm>

using namespace rooftop;

namespace {

// Somebody who stands in the park, while missions wait for him around the town.
class Dreamer
{
public:
	Dreamer()
	{
		Log::Current().KeepLines();
		FrameLoop::Current().Time().SetRealTime(0);
		StartGame(_engine);
		RunToLogin(_engine);
		Use("SetLevel = 15; Set Level");
	}

	// A side mission takes the place of the campaign's. Camps stand from the start.
	void InviteAll()
	{
		Get<IEventMissionService>().Enable();
		Use("Side Mission/Chain = BatCollector; Side Mission/Mission = The whole team  2 / 2; Set SideMission");
		Use("Portals/Portal Mission = 1; Spawn Portal");
		Use("Encounters/Encounter Prefab = LooseChange; Encounters/Spawn Point = RingSouthWest; Encounters/Try spawn");
	}

	// But for the side mission: something always waits.
	void SendFamiliesAway()
	{
		for (IMissionFamily& family : _engine.Services().ResolveAll<IMissionFamily>())
			_flows.Start(family.ClearMissions());
		Stand(60);
	}

	// Cars and people come and go, and would hide small differences.
	void EmptyStreets()
	{
		Get<ISceneGridService>().RemoveGrid();
		Get<ICarTrafficService>().Clear();
		Get<ICityCrowdService>().Clear();
		Stand(60);
	}

	// Of the quietest second of ten.
	double SecondsOfAFrame()
	{
		constexpr int Second = 60;
		double best = 1;
		for (int i = 0; i < 10; ++i)
		{
			CloseOffers();
			best = std::min(best, SecondsOf([this] { _engine.Frames(Second); }) / Second);
		}
		return best;
	}

private:
	template<class Service>
	Service& Get() { return _engine.Services().Resolve<Service>(); }

	void Use(const char* options)
	{
		Get<IDebugOptionsPanel>().Use(options);
		Stand(300);
	}

	// Whatever leads him to a mission.
	void Stand(int frames)
	{
		for (int frame = 0; frame < frames; ++frame)
		{
			_engine.Frames(1);
			if (IUnit* hero = Get<IPlayerProvider>().Player())
				hero->Body().Transform().SetPosition({-39, 0.2f, -15});
		}
		CloseOffers();
	}

	// Time stands still for them.
	void CloseOffers()
	{
		while (FrameLoop::Current().Time().DeltaTime() == 0)
		{
			if (const PointerEvents* close = PhoneHands(0).FindButton("CloseButton"))
			{
				const Rectangle& button = *close->Object().Find<Rectangle>();
				const Rect area = button.Area();
				EventSystem::Current().Tap(button.ToScreen({area.x + area.width / 2, area.y + area.height / 2}));
			}
			_engine.Frames(30);
		}
	}

	Engine _engine;
	Flows _flows;
};

} // namespace

// Whoever only roams shouldn't pay for all that he could do.
BENCH(WaitingMissions)
{
	Dreamer town;
	town.SendFamiliesAway();
	const double without = town.SecondsOfAFrame();
	double cost = 1, quiet = 1;
	for (int round = 0; round < 5; ++round)
	{
		town.InviteAll();
		town.EmptyStreets();
		cost = std::min(cost, town.SecondsOfAFrame());
		town.SendFamiliesAway();
		quiet = std::min(quiet, town.SecondsOfAFrame());
	}
	Tell("a frame of the town while missions of all families wait", without + cost - quiet, without);
}
