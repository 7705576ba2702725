#pragma once

#include "app/windows/WindowMediator.h"
#include "base/events/SignalBus.h"
#include "game/core/UntilItEnds.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "metagame/rules/missions/IArenaSetProvider.h"

namespace rooftop {

// What comes up by itself between two missions of an arena and goes again; the next mission waits for it. It runs on while
// the battle screen is hidden, and ends when the player leaves.
template<class Model>
class ArenaNoticeMediator : public WindowMediator<Model>
{
protected:
	ArenaNoticeMediator(IWindowModelsFactory& windows, const IArenaSetProvider& arenas, SignalBus& signals,
		ActionCommand Model::*show, ActionCommand Model::*hide)
		: WindowMediator<Model>(windows), _arenas(arenas), _end(this->Window.*hide),
		  _show((this->Window.*show).Subscribe([this] { TryBegin(); })),
		  _hide(_end.Subscribe([this] { this->Window.MakeInvisible.Execute(); })),
		  _exit(signals.Subscribe<ArenaExitedSignal>([this] {
			  _running.Stop();
			  _end.Execute();
		  })) {}

	// Has to execute the command that hides it.
	virtual Flow<> Run(ArenaSet arena) = 0;

	void AfterShow() override
	{
		if (_run.IsPending())
			this->Window.MakeVisible.Execute();
		else
			this->Window.MakeInvisible.Execute();
	}

private:
	void TryBegin()
	{
		const ArenaSet arena = _arenas.Get();
		if (_run.IsPending() || arena.CurrentArenaId().IsMissing() || !arena.IsProgressPopupShow())
			return;
		this->Window.MakeVisible.Execute();
		_run = _running.Start(UntilItEnds(Run(arena), "the notice between two missions of an arena", [this](bool isDone) {
			if (!isDone)
				_end.Execute();
		}));
	}

	const IArenaSetProvider& _arenas;
	ActionCommand& _end;
	Task<> _run;
	Flows _running;
	Subscription _show;
	Subscription _hide;
	Subscription _exit;
};

} // namespace rooftop
