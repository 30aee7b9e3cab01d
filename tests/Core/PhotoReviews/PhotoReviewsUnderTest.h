/*
 * Runs the photo review services against test servers, so that a test can submit photos, restart
 * in between and ask the server what has arrived. The constructor makes a reservation on the
 * server, stores it on the device and launches. After that, quit and launch replace the lifecycle
 * and the singletons while the files stay on disk, which is what tests of restarts rely on.
 */
#pragma once

#include "Core/Networking/ServersUnderTest.h"
#include "Core/PhotoReviews/SamplePicture.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/NotificationCenter.h"

void installCoreBackgroundSessions(Lifecycle &app);
void installCorePhotoReviews(Lifecycle &app);

// Fixture with the services of photo reviews, and a reservation that is on the stand-in servers and on the device.
class PhotoReviewsUnderTest : public ServersUnderTest
{
protected:
    PhotoReviewsUnderTest()
    {
        const QVariantMap made = control("addReservation");
        number = made["bn"].toString();
        AggregateResvanaCloud::instance()->addResvana(number, made["pincode"].toString(), {});
        EXPECT_TRUE(
            waitFor([&] { return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number) != nullptr; }));
        launch();
    }

    void launch()
    {
        lifecycle = std::make_unique<Lifecycle>();
        installCoreBackgroundSessions(*lifecycle);
        installCorePhotoReviews(*lifecycle);
        // Both install calls come before the first phase, so that nothing they register for is
        // missed.
        for (const auto phase : {LaunchPhase::PlugIn, LaunchPhase::Services, LaunchPhase::Stores, LaunchPhase::Connect,
                                 LaunchPhase::Refresh})
            lifecycle->run(phase);
    }
    // As if the process had been killed.
    void quit()
    {
        lifecycle.reset();
        Singletons::reset(Singletons::Lifetime::Application);
        // Has to follow the reset, so that the next launch finds the test servers.
        RZServerConfigurationManager::instance().setProduction(servers().description());
    }
    void restart()
    {
        quit();
        launch();
    }

    static void signIn(qint64 userID)
    {
        // The identity changes before the notification is posted, so observers already see the new
        // user.
        RequestIdentity::change([=](RequestIdentity &identity) { identity.userID = userID; });
        NotificationCenter::post(UserProfileChangedNotification);
    }

    // "tag" of each photo that has arrived, sorted.
    QStringList arrivedTags() const
    {
        QStringList tags;
        for (const QVariant &upload : control("listPhotoUploads")["uploads"].toList()) {
            // Other reservations are left out, but a photo that was sent twice stays in the list
            // twice.
            if (upload.toMap()["bn"] == number)
                tags << upload.toMap()["tag"].toString();
        }
        tags.sort();
        return tags;
    }
    // Also fails if more arrive within a short time.
    void expectArrived(const QStringList &tags) const
    {
        // For an empty list this ends at once, and only the pause below gives unwanted photos time
        // to arrive. The expected tags must be sorted, capitals first.
        EXPECT_TRUE(waitFor([&] { return arrivedTags().size() >= tags.size(); }));
        waitFor([] { return false; }, 200);
        EXPECT_EQ(arrivedTags(), tags);
    }

    QString number;
    std::unique_ptr<Lifecycle> lifecycle;
};
