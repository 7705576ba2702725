#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "bench/Bench.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/quality/QualitySettingsConfig.h"
#include "tests/game/city/TownWalk.h"

#include <cstdio>

using namespace rooftop;

// Ten minutes in the town, each quality level in turn. Nothing piles up, so the last round costs what the first one did.
BENCH_ON_REQUEST(TownLife)
{
	constexpr int FramesOfLevel = 75 * 60;
	Log::Current().KeepLines();
	Engine engine;
	StartGame(engine);
	RunToLogin(engine);
	VisitScene(engine, "Street"); // so that the town is loaded anew
	auto& levels = engine.Services().Resolve<IGameConfigProvider>().Get().QualitySettings;
	levels->QualityDetectionType = QualityDetectionType::PerformanceScore; // or the frame rate would change them
	TownWalk town(engine);
	int accidents = 0;
	for (const char* round : {"a frame of the first five minutes", "a frame of the next five"})
	{
		double seconds = 0;
		for (const QualityLevel quality :
			{QualityLevel::ExtraLow, QualityLevel::Low, QualityLevel::Medium, QualityLevel::High})
		{
			town.SetQualityLevel(quality);
			for (int frame = 0; frame < FramesOfLevel; ++frame)
			{
				seconds += SecondsOf([&] { town.Frame(); });
				accidents += frame % 30 == 0 ? town.CountAccidents() : 0;
			}
		}
		Tell(round, seconds / (4 * FramesOfLevel));
		std::printf("%zu cars, %zu passers-by; so far %d accidents, %d came and %d went in plain sight\n",
			town.Traffic.TrafficCars().size(), town.Crowd.Units().size(), accidents, town.SuddenArrivals,
			town.SuddenDepartures);
	}
}
