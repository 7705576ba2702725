#include "game/ads/showing/FullScreenAd.h"

#include "engine/flow/Waits.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/IAdsMediation.h"
#include "engine/phone/IDevice.h"
#include "engine/phone/IHaptics.h"
#include "game/ads/IANRWatchDogService.h"
#include "game/ads/showing/AdRevenueReporter.h"
#include "metagame/config/ads/AdType.h"

namespace rooftop {

namespace {

// Keeps a copy of the answer while it is called, since it may ask for the next ad, whose answer replaces it.
template<class Answer, class... Told>
void Call(Answer answer, const Told&... told)
{
	if (answer)
		answer(told...);
}

} // namespace

ShowAdResult RefuseAd(const AdAnswers& answers)
{
	using enum ShowAdResult;
	ShowAdResult result = IDevice::Current().Facts().IsOnline ? NotReady : NoInternet;
	if (!IAdsMediation::Current().IsInitialized())
		result = NotInitialized;
	Call(answers.OnFail, "", std::string(NameOf(result)));
	return result;
}

FullScreenAd::FullScreenAd(IFullScreenAds& ads, AdType type, IANRWatchDogService& watchdog,
	const AdRevenueReporter& revenue)
	: _ads(ads), _type(type), _watchdog(watchdog),
	  _heard{ads.Displayed.Subscribe([this](const std::string& unit) {
				 _isShown = true;
				 AppLife::Current().SetCovered(true);
				 Call(_answers.OnShow, unit);
			 }),
		  ads.RewardReceived.Subscribe([this](const std::string& unit) {
			  if (unit.empty())
				  Call(_answers.OnFail, "", "EmptyAdUnitId");
			  else
				  Call(_answers.OnComplete, unit);
		  }),
		  ads.Hidden.Subscribe([this](const std::string& unit) { End(_answers.OnClose, unit); }),
		  ads.DisplayFailed.Subscribe([this](const std::string& unit, const ErrorInfo&) { Fail(unit, "DisplayFailed"); }),
		  ads.Clicked.Subscribe([this] { Clicked.Tell(); }),
		  ads.LoadFailed.Subscribe([this] {
			  _retry.Stop();
			  _retry.Start(LoadAgain());
		  }),
		  ads.RevenuePaid.Subscribe([this, &revenue](const std::string& unit, const AdInfo& ad, double dollars) {
			  revenue.Report(unit, ad, dollars, _type);
		  })}
{
}

void FullScreenAd::Begin(std::string unit)
{
	_unit = std::move(unit);
	Load();
}

void FullScreenAd::Load()
{
	if (!_unit.empty() && !_ads.IsReady(_unit))
		_ads.Load(_unit);
}

bool FullScreenAd::IsReady() const { return !_unit.empty() && _ads.IsReady(_unit); }

ShowAdResult FullScreenAd::Show(std::string_view placement, AdAnswers answers)
{
	if (!IsReady())
		return RefuseAd(answers);
	_answers = std::move(answers);
	_watchdog.Start(_type == AdType::Interstitial ? "ShowInterstitial" : "ShowRewarded");
	IHaptics::Current().Release();
	_isShown = false;
	_ads.Show(_unit, placement);
	_patience.Stop();
	_patience.Start(GiveUp());
	return ShowAdResult::Success;
}

// No frame runs while an ad covers the game. After so many the service has forgotten to tell what became of it.
Flow<> FullScreenAd::GiveUp()
{
	co_await Frames(600);
	if (_isShown)
		End(_answers.OnClose, _unit);
	else
		Fail(_unit, "NoAnswer");
}

void FullScreenAd::Fail(const std::string& unit, const char* reason)
{
	End([fail = _answers.OnFail, reason](const std::string& unit) { Call(fail, unit, reason); }, unit);
}

// The next ad is loaded, whatever became of this one.
void FullScreenAd::End(const AdAction& answer, const std::string& unit)
{
	struct Uncover // once it is answered, since frames may be slow to come back
	{
		~Uncover() { AppLife::Current().SetCovered(false); }
	} uncover;
	_patience.Stop();
	_watchdog.Stop();
	IHaptics::Current().Initialize(); // before the answer, which may let the phone vibrate
	Call(answer, unit);
	Load();
}

Flow<> FullScreenAd::LoadAgain()
{
	co_await Seconds(3);
	Load();
}

} // namespace rooftop
