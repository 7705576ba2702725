#pragma once

#include "engine/Engine.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/EventSystem.h"
#include "engine/scene/Scenes.h"
#include "ui/UIInstaller.h"
#include "ui/core/View.h"
#include "ui/navigation/IPopupProvider.h"

#include <gtest/gtest.h>

namespace rooftop {

// The game's own popups on a canvas, as a player has them.
struct PopupFixture : testing::Test
{
	PopupFixture()
	{
		Scenes::Current().Load("Windows");
		Run.Frames(1);
		Scenes::Current().Find<UIInstaller>()->InstallBindings(Run.Services());
	}

	// With a mediator that grants every wish to see it.
	template<class ViewModel>
	std::shared_ptr<ViewModel> Make()
	{
		auto popup = Run.Services().Resolve<IPopupProvider>().Get<ViewModel>(true);
		Listening.push_back(popup->TryShow.Subscribe(
			[model = popup.get()](const CompleteAction& done) { model->Show.Execute(done); }));
		return popup;
	}

	template<class View>
	static View& Find()
	{
		return *Scenes::Current().FindObject("Canvas")->FindInChildren<View>();
	}

	// With a finger, wherever it stands on the screen; 0 is its left end and 1 its right one.
	static void Tap(const Component& part, float place = 0.5f)
	{
		const Rectangle& rectangle = *part.Object().Find<Rectangle>();
		const Rect area = rectangle.Area();
		EventSystem::Current().Tap(rectangle.ToScreen({area.x + area.width * place, area.y + area.height / 2}));
	}

	Engine Run{{.Content = {"content/localisation", "content/windows"}}};
	std::vector<Subscription> Listening;
};

} // namespace rooftop
