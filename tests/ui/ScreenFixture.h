#pragma once

#include "base/Log.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/navigation/IScreenProvider.h"

namespace rooftop {

// A screen of the game that opens whenever somebody wants it.
template<class Model>
struct ScreenFixture : PopupFixture
{
	ScreenFixture()
	{
		Run.Start();
		Run.Frames(1);
		Window = Screens.GetModel<Model>();
		Listening.push_back(Window->TryShow.Subscribe([this](const CompleteAction& done) {
			OnShow();
			Window->Show.Execute(done);
		}));
	}

	void Open()
	{
		Screens.Show<Model>({});
		Run.Frames(1);
	}

	std::function<void()> OnShow = [] {}; // fills it, as its mediator does right before it shows
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	IScreenProvider& Screens = Run.Services().template Resolve<IScreenProvider>();
	std::shared_ptr<Model> Window;
};

} // namespace rooftop
