/*
 * Declares the service that readies the saved battle pass for use. Its two calls save on their
 * own, and the tracks added by RefreshBattlePass are those that BattlePass::GetSequence looks up.
 */
#pragma once

#include "metagame/rules/battlepass/IBattlePassInitializeService.h"

namespace rooftop {

class IBattlePassProvider;
class IBattlePassSequenceConfiguration;
class IGameStateStorage;

class BattlePassInitializeService final : public IBattlePassInitializeService
{
public:
	BattlePassInitializeService(IGameStateStorage& storage, const IBattlePassSequenceConfiguration& configuration,
		const IBattlePassProvider& pass)
		: _storage(storage), _configuration(configuration), _pass(pass) {}

	void RefreshBattlePass() override;
	void RefreshProgressionCounters() override;

private:
	// The three references aren't owned and must outlive the service.
	IGameStateStorage& _storage;
	const IBattlePassSequenceConfiguration& _configuration;
	const IBattlePassProvider& _pass;
};

} // namespace rooftop
