/*
 * Checks that each message gets an avatar, that rows share one image request, and that the
 * response header reuses the room of a hidden button. Photos come from test servers, and callbacks
 * may arrive later, so the tests wait for their effect.
 */
#include "Core/Images/PhotosUnderTest.h"
#include "Core/Messaging/Entities/P2GRemoteMessage.h"
#include "Support/Driver.h"
#include "UI/Messaging/P2GImagesViewModel.h"
#include "UI/Messaging/P2GMessageThreadResponseHeader.h"

class MessagingViewsTests : public PhotosUnderTest
{
protected:
    static P2GRemoteMessage messageFrom(const QString &name, const QUrl &picture = {})
    {
        P2GRemoteMessage message;
        message.senderName = name;
        message.senderImageURL = picture;
        return message;
    }
    // Turns the callback into a return value. Without an answer in time the expectation fails and
    // a null image is returned, so the caller's checks fail instead of reading an empty optional.
    UIImage avatarOf(const P2GMessage &message)
    {
        std::optional<UIImage> avatar;
        images.makeAvatarForMessage(message, {35, 35}, [&](const UIImage &image) { avatar = image; });
        EXPECT_TRUE(waitFor([&] { return avatar.has_value(); }));
        return avatar.value_or(UIImage());
    }

    P2GImagesViewModel images;
};

TEST_F(MessagingViewsTests, EveryMessageGetsAvatar)
{
    // An address on the same server with nothing behind it, so that the download fails.
    const QUrl photo = nextPhoto()->url(), missing = photo.resolved(QUrl("/nothing.jpg"));
    const P2GRemoteMessage pictured = messageFrom("Hotel Alba", photo),
                           failed = messageFrom("Grand Hotel Plaza", missing);
    EXPECT_TRUE(images.cachedImageForMessage(pictured).isNull());
    // The size shows the source: a downloaded photo comes back 50 wide although 35 was asked for,
    // while a substitute has exactly the requested 35 by 35.
    EXPECT_EQ(avatarOf(pictured).size().width(), 50);
    EXPECT_EQ(images.cachedImageForMessage(pictured), avatarOf(pictured));
    EXPECT_EQ(avatarOf(failed).size(), QSizeF(35, 35));
    // A file address is not used as a picture and gets the substitute, just like a message without
    // any address.
    EXPECT_EQ(avatarOf(messageFrom("Ada", QUrl("file:///etc/hosts"))).size(), QSizeF(35, 35));
    EXPECT_EQ(avatarOf(messageFrom("Ada")).size(), QSizeF(35, 35));
}

TEST_F(MessagingViewsTests, RowsShareDownloadUntilTheyWithdraw)
{
    const QUrl photo = nextPhoto()->url();
    QStringList served;
    for (const char *row : {"a", "b", "c"})
        images.loadImageForURL(photo, row, [&served, row](const UIImage &image) {
            // A null image does not count as served.
            if (!image.isNull())
                served << row;
        });
    // One row withdraws before the test starts waiting. The other two must still be served, in the
    // order in which they asked.
    images.cancelImageRequestForURL(photo, "b");
    ASSERT_TRUE(waitFor([&] { return served.size() >= 2; }));
    EXPECT_EQ(served, QStringList({"a", "c"}));
}

TEST_F(MessagingViewsTests, ResponseHeaderGivesTextTheRoomOfHiddenButton)
{
    Driver driver;
    const auto header = std::make_shared<P2GMessageThreadResponseHeader>(QRectF(0, 0, 320, 40));
    header->messageLabel()->setText("Replies in about 25 minutes");
    driver.open(header);
    driver.settle();
    // Measured while the button is visible, as the baseline for the wider label.
    const double width = header->messageLabel()->frame().width();
    EXPECT_TRUE(driver.sees(button("Call the property")));
    header->callButton()->setHidden(true);
    driver.settle();
    EXPECT_GT(header->messageLabel()->frame().width(), width);
}
