#include "ServersUnderTest.h"

class RZMobileBackendServiceTests : public ServersUnderTest
{
};

TEST_F(RZMobileBackendServiceTests, BringsWhatAMethodAnswers)
{
    const Answer answer = send(RZKRequisition("mobile.getCurrencies", {{"languagecode", "en"}}));
    EXPECT_FALSE(answer.error) << answer.error.code() << answer.error.message().toStdString();
    EXPECT_FALSE(answer.content.toMap()["content"].toList().isEmpty());
}
