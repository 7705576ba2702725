#pragma once

#include "engine/frame/FrameLoop.h"
#include "engine/phone/AttributionStandIn.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

// The game after its login, in the first mission. From the battle screen the player goes to its windows.
struct MenuRuns : GameRuns
{
	void Login()
	{
		ASSERT_TRUE(Game.Login());
		ASSERT_TRUE(Until([&] { return OnTop() == "BattleScreenViewMediator"; }));
		AttributionStandIn::Current().Asked.clear();
	}

	// Whether it came to that within ten seconds.
	bool Until(auto condition)
	{
		for (int frame = 0; frame < 600 && !condition(); ++frame)
			Game.Engine.Frames(1);
		return condition();
	}

	template<class Model>
	std::shared_ptr<Model> Popup() { return Game.Get<IWindowProvider>()->GetPopup<Model>(true); }

	const std::string& OnTop() { return Game.Get<IViewNavigationTrackingService>()->CurrentViewName(); }

	bool IsPaused() // from the next frame on
	{
		Game.Engine.Frames(1);
		return FrameLoop::Current().Time().TimeScale() == 0;
	}

	// The events of which the studio was told meanwhile, of those whose names begin like this, each with all that it told.
	static std::vector<std::string> Reported(std::string_view names)
	{
		const std::string begin = "TrackEvent product EventName=\"" + std::string(names);
		std::vector<std::string> reported;
		for (const std::string& line : std::exchange(AttributionStandIn::Current().Asked, {}))
			if (line.starts_with(begin))
				reported.push_back(line);
		return reported;
	}

	GameRun Game{Folder};
};

} // namespace rooftop
