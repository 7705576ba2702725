#pragma once

#include <functional>
#include <string>

namespace rooftop {

enum class RespawnButtonOption;
struct CharacterId;

// Asks the player what becomes of a dead hero:
//
//     _request.Build(hero).SetFirstOptionAction([this] { Restart(); }).Start(3.5f);
class IReviveCharacterRequest
{
public:
	virtual ~IReviveCharacterRequest() = default;

	virtual void Reset() = 0; // hides the window and forgets the actions
	virtual IReviveCharacterRequest& Build(const CharacterId& characterToRevive) = 0;
	virtual IReviveCharacterRequest& SetFirstOptionAction(std::function<void()> action) = 0;
	virtual IReviveCharacterRequest& SetAdsOptionAction(std::function<void(const std::string& adUnitId)> action) = 0;
	virtual RespawnButtonOption GetRespawnOptionType() const = 0;
	virtual void Start(float showScreenDelay) = 0; // seconds
};

} // namespace rooftop
