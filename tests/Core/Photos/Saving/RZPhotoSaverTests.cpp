#include "Core/Photos/Saving/RZPhotoSaver.h"

#include "Platform/URLLoading/TestServer.h"

TEST(RZPhotoSaverTests, ReportsPictureThatCannotBeEncoded)
{
    std::optional<Error> result;
    RZPhotoSaver::saveImage(QImage(), [&](const Error &error) { result = error; });
    ASSERT_TRUE(waitFor([&] { return result.has_value(); }));
    EXPECT_TRUE(*result);
}
