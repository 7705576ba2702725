/*
 * Shows one rectangle ad unit and loads it again after a failure. Begin must supply the unit
 * first. Show answers OnShow itself, and Hide is what answers OnClose.
 */
#include "game/ads/showing/RectangleAd.h"

#include "engine/flow/Waits.h"
#include "engine/phone/IAdsMediation.h"
#include "game/ads/showing/AdRevenueReporter.h"
#include "metagame/config/ads/AdType.h"

namespace rooftop {

RectangleAd::RectangleAd(IRectangleAds& ads, const AdRevenueReporter& revenue)
	: _ads(ads),
	  _heard{ads.LoadFailed.Subscribe([this] {
				 // Stopping the old wait keeps one retry pending, however many failures arrive.
				 _retry.Stop();
				 _retry.Start(LoadAgain());
			 }),
		  ads.Clicked.Subscribe([this] { Clicked.Tell(); }),
		  ads.RevenuePaid.Subscribe([&revenue](const std::string& unit, const AdInfo& ad, double dollars) {
			  revenue.Report(unit, ad, dollars, AdType::MREC);
		  })}
{
}

void RectangleAd::Begin(std::string unit)
{
	_unit = std::move(unit);
	_ads.Create(_unit);
	_ads.StopAutoRefresh(_unit);
}

void RectangleAd::Load()
{
	if (!_unit.empty())
		_ads.Load(_unit);
}

ShowAdResult RectangleAd::Show(std::string_view placement, AdAnswers answers)
{
	if (_unit.empty())
		return RefuseAd(answers);
	_answers = std::move(answers);
	_ads.SetPlacement(_unit, placement);
	_ads.Load(_unit);
	_ads.Show(_unit);
	// Copied, since the answer may show another ad and so replace _answers while it runs.
	if (const AdAction onShow = _answers.OnShow)
		onShow(_unit);
	return ShowAdResult::Success;
}

void RectangleAd::Hide()
{
	// Emptied before the call, so a second Hide doesn't answer again.
	if (const AdAction onClose = std::exchange(_answers, {}).OnClose)
		onClose(_unit);
	if (!_unit.empty())
		_ads.Hide(_unit);
}

Flow<> RectangleAd::LoadAgain()
{
	co_await Seconds(3);
	Load();
}

} // namespace rooftop
