/*
 * Follows a popup through WindowMediator with a mediator that notes each step in Told. TryShow
 * leads to OnShow, then to the caller's callback, then to AfterShow; Hide leads to OnHide. What
 * OnShow hands to WhileShown has to end with the window, and the tests also go through hiding too
 * early, declining and failing.
 */
#include "app/windows/WindowMediator.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/talks/ConversationScreenViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/popups/CommunityLinkViewModel.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct CommunityMediator final : WindowMediator<CommunityLinkViewModel>
{
	CommunityMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator("Community", windows, tracking) {}

	void OnShow() override
	{
		Told.push_back("show");
		// Hiding from within OnShow is how a window declines; the caller's callback is then not
		// called.
		if (Declines)
			return Window.Hide.Execute();
		WhileShown(Window.Close.Subscribe([this] { Window.Hide.Execute(); }));
		WhileShown(Count());
		// Thrown after everything is set up, so the window is usable and only the error is left to
		// be logged.
		if (Fails)
			throw InvalidOperationException("No picture");
	}
	void AfterShow() override { Told.push_back("after"); }
	void OnHide() override { Told.push_back("hide"); }

	Flow<> Count()
	{
		// Never ends by itself. It counts once at the start and once per update, so a count that
		// stands still proves that it was stopped.
		for (;; co_await NextUpdate())
			++Frames;
	}

	using WindowMediator::Window;
	std::vector<std::string> Told;
	int Frames = 0;
	bool Declines = false;
	bool Fails = false;
};

struct WindowMediatorTest : PopupFixture
{
	WindowMediatorTest() { Run.Start(); }

	template<class T>
	T& Get() { return Run.Services().Resolve<T>(); }

	const std::string& OnTop() { return Get<IViewNavigationTrackingService>().CurrentViewName(); }
};

} // namespace

TEST_F(WindowMediatorTest, WhatWorksWhileAWindowShowsEndsWithIt)
{
	CommunityMediator mediator(Get<IWindowModelsFactory>(), Get<IViewNavigationTrackingService>());
	auto popup = Get<IPopupProvider>().Get<CommunityLinkViewModel>(true);
	int shown = 0;
	popup->TryShow.Execute([&] {
		++shown;
		mediator.Told.push_back("seen");
	});
	EXPECT_EQ(shown, 1);
	EXPECT_EQ(OnTop(), "Community");
	// The window is already up, so this adds no second "show".
	popup->TryShow.Execute();
	Run.Frames(2);
	const int frames = mediator.Frames;
	popup->Close.Execute();
	// The subscription ended with the window, and hiding what is hidden does nothing, hence a
	// single "hide".
	popup->Close.Execute();
	popup->Hide.Execute();
	Run.Frames(2);
	EXPECT_THAT(mediator.Told, ElementsAre("show", "seen", "after", "hide"));
	EXPECT_EQ(mediator.Frames, frames);

	mediator.Told.clear();
	// Hidden by its own callback, the window gets no "after"; the next showing runs in full.
	popup->TryShow.Execute([&] { popup->Hide.Execute(); });
	popup->TryShow.Execute();
	EXPECT_THAT(mediator.Told, ElementsAre("show", "hide", "show", "after"));
}

TEST_F(WindowMediatorTest, AWindowMayDeclineAndOneWithAnErrorShowsAllTheSame)
{
	auto& lines = Log::Current().KeepLines();
	CommunityMediator mediator(Get<IWindowModelsFactory>(), Get<IViewNavigationTrackingService>());
	auto popup = Get<IPopupProvider>().Get<CommunityLinkViewModel>(true);
	int shown = 0;
	mediator.Declines = true;
	popup->TryShow.Execute([&] { ++shown; });
	EXPECT_EQ(shown, 0);

	mediator.Declines = false;
	mediator.Fails = true;
	popup->TryShow.Execute([&] { ++shown; });
	EXPECT_EQ(shown, 1);
	ASSERT_EQ(lines.size(), 1u);
	EXPECT_EQ(lines[0].About, "Community");
}
