/*
 * Holds the services, the signal subscriptions and two groups of flows for a stay in an arena.
 * Which group a flow joins decides whether leaving stops it.
 */
#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IArenaConfiguration;
class IArenaMissionInfoProvider;
class IArenaMissionService;
class IArenaProgressService;
class IArenaSetProvider;
class ICutsceneManager;
class IHeroesSquadService;
class IMissionActionsChain;
class IPlayerFactory;
class IPlayerRepositioningService;
class IUINavigator;
class IWindowProvider;
class SignalBus;
enum class ArenaMissionFailReason;
struct ArenaId;

// The player's stay in an arena, from the moment in which its scene has loaded: one mission after another, until he leaves.
class ArenaMissionController final : public INeedInitialize
{
public:
	ArenaMissionController(SignalBus& signals, IArenaMissionService& missions, const IArenaMissionInfoProvider& current,
		IMissionActionsChain& actions, IArenaProgressService& progress, const IArenaSetProvider& arenas,
		const IArenaConfiguration& configuration, IPlayerFactory& players, const IHeroesSquadService& squad,
		IPlayerRepositioningService& places, IUINavigator& navigator, IWindowProvider& windows, ICutsceneManager& cutscenes)
		: _signals(signals), _missions(missions), _current(current), _actions(actions), _progress(progress), _arenas(arenas),
		  _configuration(configuration), _players(players), _squad(squad), _places(places), _navigator(navigator),
		  _windows(windows), _cutscenes(cutscenes) {}

	// Does no more than subscribe; everything else follows from signals.
	void Initialize() override;

private:
	Flow<> Arrive(ArenaId arena);
	// Leave and LeaveAfterWin are handed to Exit and never to _stages, which Exit stops. The other
	// four flows run in _stages.
	Flow<> Leave(ArenaMissionFailReason reason);
	Flow<> Complete(bool isNewCharacterObtained);
	Flow<> LeaveAfterWin();
	Flow<> PlayNextLevel();
	Flow<> BeginAnew();

	// Asks the arena set each time instead of keeping a flag here, so the two can't disagree.
	bool IsInArena() const;
	void Exit(Flow<> way);
	void ForgetArena();

	// The services are held by reference and must outlive this controller and its flows.
	SignalBus& _signals;
	IArenaMissionService& _missions;
	const IArenaMissionInfoProvider& _current;
	IMissionActionsChain& _actions;
	IArenaProgressService& _progress;
	const IArenaSetProvider& _arenas;
	const IArenaConfiguration& _configuration;
	IPlayerFactory& _players;
	const IHeroesSquadService& _squad;
	IPlayerRepositioningService& _places;
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	ICutsceneManager& _cutscenes;

	std::vector<Subscription> _listeners;
	Flows _stages; // what leads from one stage to the next; it ends when he leaves
	// Pending while a way out runs. It blocks a second exit and also a next level chosen in the
	// popup.
	Task<> _exit;
	// Runs the ways out, apart from _stages. As the last member it is destroyed first, while the
	// others still exist.
	Flows _flows;
};

} // namespace rooftop
