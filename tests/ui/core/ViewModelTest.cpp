/*
 * Checks that a view model announces a change under the name of the property, and that the
 * exception for a missing view model names its type.
 */
#include "ui/core/PopupViewModelBase.h"
#include "ui/navigation/ViewModelNotFoundException.h"
#include "ui/popups/LoadingPopupViewModel.h"

using namespace rooftop;

namespace {

struct AlarmViewModel : PopupViewModelBase
{
	// Passes no name, yet listeners receive "SetVolume": the name comes from the calling method,
	// so renaming it changes what they hear.
	void SetVolume() { OnPropertyChanged(); }
};

} // namespace

TEST(ViewModel, TellsWhichPropertyChanged)
{
	AlarmViewModel alarm;
	// Without a listener the call must simply pass.
	alarm.SetVolume();
	std::string changed;
	Subscription told = alarm.PropertyChanged.Subscribe([&](ViewModelBase& sender, std::string_view name) {
		EXPECT_EQ(&sender, &alarm);
		changed = name;
	});
	alarm.SetVolume();
	EXPECT_EQ(changed, "SetVolume");
}

TEST(ViewModel, AMissingOneIsNamed)
{
	EXPECT_STREQ(ViewModelNotFoundException(KeyOf<LoadingPopupViewModel>).what(),
		"ViewModel of type (LoadingPopupViewModel) not found");
}
