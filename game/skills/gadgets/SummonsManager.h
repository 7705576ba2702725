/*
 * Declares the owner of the list of living summons. Spawn, DestroyAll and HasAny are private here
 * and are reached through ISummonsManager, while Initialize and Tick drive the list from outside.
 */
#pragma once

#include "base/Ref.h"
#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/skills/gadgets/ISummonsManager.h"

#include <vector>

namespace rooftop {

class Container;
class IAssetDatabase;
class SignalBus;

class SummonsManager final : public ISummonsManager, public IInitialize, public ITick
{
public:
	SummonsManager(const IAssetDatabase& assets, Container& services, SignalBus& game)
		: _assets(assets), _services(services), _game(game) {}

	void Initialize() override;
	void Tick() override;

private:
	void Spawn(const GameObjectAssetId& prefab, const Vector3& position, const Quaternion& rotation,
		const std::function<bool(ISummon& summon)>& initialize) override;
	void DestroyAll(Kind kind) override;
	bool HasAny(Kind kind) const override;

	template<class Signal>
	void EndAllAt();
	void EndAll();
	void Destroy(std::size_t index);

	const IAssetDatabase& _assets;
	Container& _services;
	SignalBus& _game;
	std::vector<Ref<ISummon>> _summons; // the oldest first
	// Kept as long as the manager, because the callbacks capture this.
	std::vector<Subscription> _missionEnds;
};

} // namespace rooftop
