/*
 * Declares the service that takes the player into an arena, through its missions and out again.
 * `EnterArena` has to come first, since the other two read the record of the current arena. The
 * service keeps references only, so what it is given must outlive it.
 */
#pragma once

#include "metagame/rules/game/ISignalObserver.h"
#include "metagame/rules/missions/IArenaProgressService.h"

namespace rooftop {

class IArenaSetProvider;
class ICashFlowAnalyticSender;
class IContentService;
class IGameStateStorage;

class ArenaProgressService final : public IArenaProgressService
{
public:
	ArenaProgressService(IGameStateStorage& storage, const IArenaSetProvider& arenas, IContentService& contents,
		ISignalObserver& signals, ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _arenas(arenas), _contents(contents), _signals(signals), _cashFlow(cashFlow) {}

	void EnterArena(ArenaId arenaId) override;
	void ExitArena(ArenaMissionFailReason failReason) override;
	void CompleteMission() override;

private:
	IGameStateStorage& _storage;
	const IArenaSetProvider& _arenas;
	IContentService& _contents;
	ISignalObserver& _signals;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
