/*
 * Tests that an avatar delivers a default picture first and the account's downloaded picture
 * later, and that a download ends with its account or its avatar. fetch() collects the deliveries
 * in images, whose order and number the tests compare.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Networking/ServersUnderTest.h"
#include "UI/Avatars/RZUserProfileAvatar.h"

namespace {

class AvatarTests : public ServersUnderTest
{
protected:
    void fetch(RZUserProfileAvatar &avatar)
    {
        avatar.fetchUserIcon([this](const UIImage &image) { images.push_back(image); });
    }

    std::vector<UIImage> images;
};

} // namespace

TEST_F(AvatarTests, DeliversDefaultThenFacebookPictureAndCachesIt)
{
    signInToDemoAccount("both@example.com");
    RZUserProfileAvatar avatar;
    fetch(avatar);
    // Compared without processing events, so the default picture has to arrive before
    // fetchUserIcon() returns.
    EXPECT_EQ(images, std::vector{avatar.style.defaultAuthenticatedImage});
    ASSERT_TRUE(waitFor([&] { return images.size() == 2; }));
    const QImage round = images[1].bitmap();
    EXPECT_NE(images[1], images[0]);
    EXPECT_EQ(images[1].size(), QSizeF(40, 36));
    // In points, an eighth of 40 by 36 is (5, 4.5). That is about 20.2 from the center, outside
    // even a circle as wide as the picture, so it must be transparent.
    EXPECT_EQ(round.pixelColor(round.width() / 8, round.height() / 8).alpha(), 0);
    EXPECT_EQ(round.pixelColor(round.rect().center()), QColor(Qt::white));

    fetch(avatar);
    // Both pictures come again, 2 + 2 = 4, and nothing waits for a download, so the second one is
    // from the cache.
    EXPECT_EQ(images.size(), 4u);
}

TEST_F(AvatarTests, DropsDownloadOfPreviousAccount)
{
    signInToDemoAccount("both@example.com");
    RZUserProfileAvatar avatar;
    fetch(avatar);
    RZUserProfileService::instance().logout();
    signInToDemoAccount("member@example.com");
    RZUserProfileAvatar next;
    fetch(next);
    // One default picture from each avatar, and none from the download that was under way at the
    // logout.
    ASSERT_EQ(images.size(), 2u);
    EXPECT_EQ(images[1].size(), QSizeF(25, 25)) << "the default picture with the loyalty mark";
}

TEST_F(AvatarTests, DropsDownloadWhenDestroyed)
{
    signInToDemoAccount("both@example.com");
    int deliveries = 0;
    {
        RZUserProfileAvatar closed;
        closed.fetchUserIcon([&](const UIImage &) { ++deliveries; });
    }
    RZUserProfileAvatar open;
    fetch(open);
    // While the second avatar's download completes, a leftover delivery of the destroyed one would
    // have time to arrive and be counted.
    ASSERT_TRUE(waitFor([&] { return images.size() == 2; }));
    EXPECT_EQ(deliveries, 1) << "the default picture";
}
