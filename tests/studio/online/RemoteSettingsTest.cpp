/*
 * Checks settings that are read from and written to JSON by their described fields, the names
 * under which they are stored remotely, and the buttons that open the legal pages. ParseData and
 * GetSettings are tested as a pair: what one writes the other must read back. ServiceData handles
 * broken text differently from other settings, and the tests hold on to that difference.
 */
#include "studio/online/RemoteSettings.h"

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/scene/Scenes.h"
#include "studio/online/FieldNameConverter.h"
#include "studio/online/PrivacyButtons.h"
#include "tests/ErrorOf.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace rooftop {

struct ScreenSettings : RemoteSettings
{
	float Delay = 1.5f;
	std::string Title = "a";
	List<int> Steps = {1, 2};
	int Count = 3;
	Vector2 Size = {4, 5};
	Vector3 Offset = {6, 7, 8};
	bool IsShown = true;
	// Has no place in the flat text: it isn't written, and a value sent for it is ignored.
	Owned<Vector2> Nested = New;
	DESCRIBED(ScreenSettings)
};
// The order here is the order of the keys in the text, and also the order in which parsing goes
// through the fields.
DESCRIBE_DERIVED(ScreenSettings, RemoteSettings, Delay, Title, Steps, Count, Size, Offset, IsShown, Nested)

struct ScreenConfigs
{
	std::shared_ptr<const ServiceData> Links;
	Owned<ScreenSettings> First;
	Owned<ScreenSettings> Second;
	DESCRIBED(ScreenConfigs)
};
// Two fields share a type on purpose: a look-up by type then has to choose between them.
DESCRIBE(ScreenConfigs, Links, First, Second)

using RemoteSettingsTest = RunsFixture;

TEST_F(RemoteSettingsTest, StandInAFlatObject)
{
	ScreenSettings settings;
	const std::string text = R"({"Delay":1.5,"Title":"a","Steps":[1,2],"Count":3,)"
		R"("Size":[4.0,5.0],"Offset":[6.0,7.0,8.0],"IsShown":true})";
	EXPECT_EQ(settings.GetSettings(), text);

	// Delay arrives as an integer and is still taken as a float. Keys that match no field are
	// skipped.
	settings.ParseData(R"({"Delay": 2, "Offset": [0.5, 1, 2], "Nested": {"x": 1}, "Unknown": 1})");
	EXPECT_EQ(settings.GetSettings(), R"({"Delay":2.0,"Title":"","Steps":[],"Count":0,)"
		R"("Size":[0.0,0.0],"Offset":[0.5,1.0,2.0],"IsShown":false})") << "what is missing is cleared";
	EXPECT_TRUE(settings.Nested);
	settings.ParseData(text);
	EXPECT_EQ(settings.GetSettings(), text);
}

TEST_F(RemoteSettingsTest, WrongValuesAreWarnings)
{
	ScreenSettings settings;
	// Parsing stops at the first value that doesn't fit. Delay comes before Steps and is already
	// 9, while Count comes after it and stays 3.
	settings.ParseData(R"({"Delay": 9, "Title": "b", "Steps": "none", "Count": 9})");
	EXPECT_EQ(settings.Delay, 9);
	EXPECT_EQ(settings.Count, 3);
	EXPECT_EQ(settings.Steps, List<int>({1, 2})) << "what doesn't fit changes nothing";
	// One wrong element rejects the whole list, so the 3 isn't kept either.
	settings.ParseData(R"({"Steps": [3, "four"]})");
	EXPECT_EQ(settings.Steps, List<int>({1, 2}));
	const auto isTold = HasSubstr("Error while parse remote data in ScreenSettings ");
	EXPECT_THAT(TakeLog(), ElementsAre(isTold, isTold));
	// Text that isn't JSON at all is thrown to the caller here, whereas ServiceData below logs it
	// and carries on.
	EXPECT_NE(ErrorOf([&] { settings.ParseData("{"); }), "");

	ServiceData links;
	links.ParseData("{");
	EXPECT_THAT(TakeLog(), ElementsAre("Error while parse remote data in ServiceData"));
	links.ParseData(R"({"privacyUrl": "https://rooftop.example"})");
	EXPECT_EQ(links.privacyUrl, "https://rooftop.example");
}

TEST_F(RemoteSettingsTest, ButtonsLeadToTheLegalPages)
{
	auto links = std::make_shared<ServiceData>();
	links->privacyUrl = "https://rooftop.example/privacy";
	links->termsUrl = "https://rooftop.example/terms";
	SceneObject& popup = Scenes::Current().Create("Popup");
	auto& privacy = popup.Add<Button>();
	auto& terms = popup.Add<Button>();
	auto& buttons = popup.Add<PrivacyButtons>();
	buttons.Data = links;
	buttons.Privacy = {privacy};
	buttons.Terms = {terms};
	popup.Add<PrivacyButtons>().Privacy = {privacy}; // without links it does nothing
	// Lets the components start and attach to their buttons before the clicks.
	Pass(0.1);
	terms.Click();
	privacy.Click();
	EXPECT_THAT(DeviceStandIn::Current().Asked,
		ElementsAre("Open " + links->termsUrl, "Open " + links->privacyUrl));
}

TEST_F(RemoteSettingsTest, ConfigurationsHaveRemoteKeys)
{
	const FieldNameConverter names(RecordOf<ScreenConfigs>::Info);
	EXPECT_EQ(names.Name(RecordOf<ServiceData>::Info), "v3_Links");
	// First and Second have the same type, and the name of the earlier field wins. The other way
	// round, both keys lead to the type.
	EXPECT_EQ(names.Name(RecordOf<ScreenSettings>::Info), "v3_First");
	EXPECT_EQ(names.Name(RecordOf<ScreenConfigs>::Info), "none");
	EXPECT_EQ(names.Type("v3_Second"), &RecordOf<ScreenSettings>::Info);
	// An unknown key gives null, while an unknown type gives the text "none".
	EXPECT_EQ(names.Type("v3_Third"), nullptr);
}

} // namespace rooftop
