#pragma once

#include "metagame/rules/player/IPlayerTagsService.h"

namespace rooftop {

class IGameStateStorage;

// Beside the saved tags there are "HasNoAds" and "IsPayer", which always tell what the player has bought.
class PlayerTagsService final : public IPlayerTagsService
{
public:
	explicit PlayerTagsService(IGameStateStorage& storage) : _storage(storage) {}

	std::vector<std::string> GetAllActiveTags() const override;
	bool IsTagActive(const std::string& key) const override;
	bool IsTagExist(const std::string& key) const override;
	void SetTagActive(const std::string& key, bool value) override;

private:
	IGameStateStorage& _storage;
};

} // namespace rooftop
