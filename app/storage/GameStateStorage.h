#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"

namespace rooftop {

class IDataSerializer;
class IDeviceIdProvider;
struct EntityCache;

class GameStateStorage final : public IGameStateStorage
{
public:
	GameStateStorage(IDataSerializer& dataSerializer, const IDeviceIdProvider& deviceIdProvider, EntityCache& entities);

	bool IsStateExists() const override;
	GameState& Get() override;
	void Create(Owned<GameState> gameState) override;
	void Save() override;

	// The saved text, for those who repair it. Another one takes the place of the game and of all that would still be
	// saved; without a text there is no game.
	std::string GetDocument() const;
	void SetDocument(std::string document);

	// Keeps a text that isn't played under another key.
	void SetAside(const std::string& document) const;

	std::string Key() const;
	static std::string KeyOf(std::string_view deviceId);

private:
	void CheckExists() const;
	Flow<> WriteAfterFrame();
	void Write();

	IDataSerializer& _dataSerializer;
	const IDeviceIdProvider& _deviceIdProvider;
	EntityCache& _entities;
	Owned<GameState> _gameState;
	Task<> _saveTask;
	Flows _flows;
	Subscription _framesStopping;
};

} // namespace rooftop
