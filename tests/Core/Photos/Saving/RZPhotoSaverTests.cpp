/*
 * Checks that saving a null image ends in an error.
 */
#include "Core/Photos/Saving/RZPhotoSaver.h"

#include "Core/Networking/ErrorOf.h"

TEST(RZPhotoSaverTests, ReportsPictureThatCannotBeEncoded)
{
    EXPECT_TRUE(errorOf([](auto done) { RZPhotoSaver::saveImage(QImage(), done); }));
}
