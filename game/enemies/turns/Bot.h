#pragma once

#include "base/Ref.h"
#include "game/enemies/BotsBrainId.h"

namespace rooftop {

class AttackToken;
class BotTokensManager;
class EnemyController;
class IUnit;

// An enemy, as seen by those who hand out the turns. He holds at most one token.
class Bot
{
public:
	explicit Bot(EnemyController& enemy) : _enemy(enemy) {}
	Bot(const Bot&) = delete;

	BotGroupId GroupId() const;
	AttackToken* Token() const { return _token.Get(); }
	bool HasToken() const { return static_cast<bool>(_token); }

	bool IsAvailableForToken(const IUnit& target) const;
	bool AvailableForTokenTransfer() const; // he holds a token, and his attack hasn't begun
	float GetAttackScore(const IUnit& target) const;

	bool TryReceiveToken(AttackToken& token);

	// Gives the token back if he doesn't need it: it was used, or he can't attack any more. He keeps it while he only waits for
	// his moment.
	bool TryReturnToken();
	void ForceReturnToken();

	// His attack came to nothing. After `LoseTurn`, he doesn't ask for another turn for a while: it was his own fault.
	void InterruptToken();
	void LoseTurn();

	// The token is free then: the caller hands it on at once, or takes it back to its manager.
	AttackToken* ForceTakeBackToken();

private:
	bool NeedsToken() const;

	EnemyController& _enemy;
	Ref<AttackToken> _token;
};

} // namespace rooftop
