#pragma once

#include "base/Ref.h"
#include "game/enemies/BotsBrainId.h"

namespace rooftop {

class AttackToken;
class BotTokensManager;
class EnemyController;
class IUnit;

// An enemy as those see him who hand out turns. He holds at most one token.
class Bot
{
public:
	explicit Bot(EnemyController& enemy) : _enemy(enemy) {}
	Bot(const Bot&) = delete;

	BotGroupId GroupId() const;
	AttackToken* Token() const { return _token.Get(); }
	bool HasToken() const { return static_cast<bool>(_token); }

	bool IsAvailableForToken(const IUnit& target) const;
	bool AvailableForTokenTransfer() const; // he holds one, and nothing has begun
	float GetAttackScore(const IUnit& target) const;

	bool TryReceiveToken(AttackToken& token);

	// Gives it back if he doesn't need it: it was used, or his attack can't be any more. One who only waits for his moment
	// keeps it.
	bool TryReturnToken();
	void ForceReturnToken();

	// His attack came to nothing. If it is his own fault, he doesn't ask for another turn for a while.
	void InterruptToken();
	void LoseTurn();

	// The token then belongs to the caller.
	AttackToken* ForceTakeBackToken();

private:
	bool NeedsToken() const;

	EnemyController& _enemy;
	Ref<AttackToken> _token;
};

} // namespace rooftop
