#include <gmock/gmock.h>

// Runs every test, or those of one folder: `game-tests combat`.
int main(int count, char** arguments) {
    testing::InitGoogleMock(&count, arguments);
    if (count > 1) {
        const std::string folder = fmt::format("/{}/", arguments[1]);
        const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
        std::string chosen;
        for (int i = 0; i < tests.total_test_suite_count(); ++i) {
            const testing::TestSuite& suite = *tests.GetTestSuite(i);
            for (int j = 0; j < suite.total_test_count(); ++j) {
                const testing::TestInfo& test = *suite.GetTestInfo(j);
                if (std::string_view(test.file()).find(folder) == std::string_view::npos) continue;
                chosen += fmt::format("{}.{}:", suite.name(), test.name());
            }
        }
        if (chosen.empty()) {
            fmt::print(stderr, "There are no tests in {}\n", folder);
            return 1;
        }
        GTEST_FLAG_SET(filter, chosen);
    }
    return RUN_ALL_TESTS();
}
