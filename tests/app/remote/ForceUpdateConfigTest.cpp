/*
 * Feeds remote documents to the modifier and checks which config comes out. A document that fits
 * replaces the local config as a whole, while an empty or broken one leaves the local config in
 * force. The fake service hands out a pointer to its own string, so a test can change the document
 * between calls.
 */
#include "app/remote/ForceUpdateConfigModifier.h"
#include "base/Context.h"
#include "base/Log.h"
#include "studio/online/IRemoteDataService.h"

using namespace rooftop;
using testing::HasSubstr;

namespace {

struct RemoteData : IRemoteDataService
{
	bool IsInitialized() const override { return true; }
	bool IsLoadingFinished() const override { return true; }
	const std::string* GetData(std::string_view key) const override
	{
		return key == "config_ForceUpdateConfig" ? &Document : nullptr;
	}
	Flow<DataLoadResult> LoadData(Duration) override { co_return DataLoadResult(); }

	std::string Document;
};

} // namespace

TEST(ForceUpdateConfig, IsReplacedAsAWholeFromAfar)
{
	Context context;
	RemoteData remote;
	ForceUpdateConfigModifier modifier(remote);
	const ForceUpdateConfig local{.CampaignLevelRequired = 2, .RequiredUpdateVersion = "1.0", .CooldownHours = 24,
		.CanSkip = true};

	remote.Document = R"({ "IsActive": true, "RequiredUpdateVersion": "3.50", "CooldownHours": 1.5 })";
	ForceUpdateConfig config = modifier.Modify(local);
	EXPECT_TRUE(config.IsActive);
	EXPECT_EQ(config.RequiredUpdateVersion, "3.50");
	EXPECT_EQ(config.CooldownHours, 1.5f);
	// Fields that the document leaves out take their defaults and not the local values: the
	// required level goes from 2 to 0.
	EXPECT_EQ(config.CampaignLevelRequired, 0);
	EXPECT_FALSE(config.CanSkip);

	remote.Document = R"({ "IsActive": false, "RequiredUpdateVersion": "off" })";
	EXPECT_FALSE(modifier.Modify(local).IsActive) << "nobody reads that version";

	remote.Document = R"({ "IsActive": true })";
	config = modifier.Modify(local);
	EXPECT_TRUE(config.IsActive);
	EXPECT_TRUE(config.RequiredUpdateVersion.IsMissing());
}

TEST(ForceUpdateConfig, IsTheLocalOneWhereTheRemoteDocumentDoesNotFit)
{
	struct
	{
		const char *Document, *Error;
	} cases[] = {
		{"", "The remote data does not contains data for ForceUpdateConfig. An empty configuration will be used."},
		{"{}", ""},
		{"true", "no object"},
		{R"({ "IsActive": true)", "syntax error"},
		{R"({ "IsActive": "yes" })", "IsActive"},
	};
	for (const auto& [document, error] : cases)
	{
		SCOPED_TRACE(document);
		Context context;
		// The case {} expects silence right after a case that logs, so each turn needs a Context
		// and a log of its own.
		std::vector<LogLine>& lines = Log::Current().KeepLines();
		RemoteData remote;
		remote.Document = document;
		EXPECT_EQ(ForceUpdateConfigModifier(remote).Modify({.RequiredUpdateVersion = "1.0"}).RequiredUpdateVersion, "1.0");
		std::string told;
		for (const LogLine& line : lines)
			told += line.Message;
		// An empty error matches any text here; the check after it is what proves that {} logs
		// nothing.
		EXPECT_THAT(told, HasSubstr(error));
		EXPECT_EQ(told.empty(), !*error);
	}
}
