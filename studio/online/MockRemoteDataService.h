#pragma once

#include "studio/online/IRemoteDataService.h"

namespace rooftop {

// For builds that keep to their own configuration: each value is an empty text.
class MockRemoteDataService : public IRemoteDataService
{
public:
	bool IsInitialized() const override { return true; }
	bool IsLoadingFinished() const override { return true; }
	const std::string* GetData(std::string_view) const override { return &_empty; }
	Flow<DataLoadResult> LoadData(Duration) override { co_return DataLoadResult{.IsSuccess = true}; }

private:
	std::string _empty;
};

} // namespace rooftop
