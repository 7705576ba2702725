#pragma once

#include "base/Ref.h"
#include "game/enemies/BotsBrainId.h"

#include <memory>
#include <vector>

namespace rooftop {

class Bot;
class BotTokensManager;
class IUnit;

enum class AttackTokenStatus
{
	Ready,       // free, or held for an attack that hasn't come to its end
	Used,        // the attack was made
	Interrupted, // it came to nothing
};

// A turn: the enemy that holds the token may attack one target. The target's manager owns the token: an enemy that outlives
// the manager holds nothing any more.
class AttackToken : public Referable
{
public:
	explicit AttackToken(BotTokensManager& manager) : _manager(manager) {}

	BotTokensManager& Manager() const { return _manager; }
	AttackTokenStatus Status() const { return _status; }
	bool IsAvailable() const;

	void StartCooldown(float duration);
	void Use() { _status = AttackTokenStatus::Used; }
	void Interrupt() { _status = AttackTokenStatus::Interrupted; }

	// Tells that the attack goes on. An attack that doesn't for a while loses its turn.
	void TellProgress();
	bool IsStuck() const;

	BotGroupId GroupId; // the group of its last holder
	Ref<IUnit> Target;  // the unit that the holder may attack
	Bot* Holder = nullptr;

private:
	BotTokensManager& _manager;
	AttackTokenStatus _status = AttackTokenStatus::Ready;
	double _nextAvailableTime = 0;
	double _progressTime = 0;
};

// All tokens of one target.
class AttackTokenPool
{
public:
	AttackTokenPool(int tokensLimit, BotTokensManager& manager);

	const std::vector<std::unique_ptr<AttackToken>>& All() const { return _tokens; }
	AttackToken* FindFree() const; // null if each is held or not ready yet
	int CountHeldBy(BotGroupId group) const;

private:
	std::vector<std::unique_ptr<AttackToken>> _tokens;
};

} // namespace rooftop
