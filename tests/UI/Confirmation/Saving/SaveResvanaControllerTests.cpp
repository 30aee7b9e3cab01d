/*
 * Tests what leaves the program when a stay is shared or saved as a calendar event, a PDF, a
 * wallet pass or a picture. The fixture reserves a stay and puts a Desktop in the application's
 * place, which records the address that is opened. waitForOpenedFile() waits for that address and
 * reads the file behind it. The tests then read the files back with other means, such as libical
 * and pdftotext, and check that a failure isn't reported as a success.
 */
#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/Confirmation/Details/StayCalendarEvent.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Archives/ZipArchive.h"
#include "Platform/Documents/PersonalApps.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/UserFiles.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/Confirmation/Saving/ResvanaSharing.h"
#include "UI/Confirmation/Saving/SaveResvanaController.h"

#include <QCryptographicHash>
#include <QDir>
#include <QJsonDocument>
#include <QProcess>
#include <QTemporaryDir>
#include <libical/ical.h>

class SaveResvanaControllerTests : public StoredReservation
{
protected:
    SaveResvanaControllerTests()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        driver.open(std::make_shared<UIView>());
        // The checks below rely on these numbers: two rooms give "2x " in the calendar notes, and
        // three nights give "3 nights" in the PDF.
        reserve({{"checkin", Calendar::today().addDays(20)}, {"nights", 3}, {"rooms", 2}});
    }

    // Also checks that neither the group nor others may read the file, since it can contain the
    // PIN and the dates of the stay.
    static QByteArray readPrivateFile(const QString &path)
    {
        QFile file(path);
        EXPECT_TRUE(file.open(QIODevice::ReadOnly));
        EXPECT_FALSE(file.permissions() & (QFile::ReadGroup | QFile::ReadOther));
        return file.readAll();
    }

    // The address stays recorded after the file is read. A test that saves a second file has to
    // clear it first, or the wait ends at once with the old one.
    QByteArray waitForOpenedFile()
    {
        driver.waitUntil([&] { return desktop.opened.isLocalFile(); });
        return readPrivateFile(desktop.opened.toLocalFile());
    }

    void dismissAlert(const ViewQuery &text)
    {
        driver.waitFor(text);
        driver.settle();
        driver.tap(button("OK"));
    }

    struct Desktop : UIApplication
    {
        bool openURL(const QUrl &url) override
        {
            // Recorded even if no program handles the address, so tests of that case can find the
            // file too.
            opened = url;
            return hasHandler;
        }
        QUrl opened;
        bool hasHandler = true;
    } desktop;
    Driver driver;
    const std::shared_ptr<SaveResvanaController> saver = std::make_shared<SaveResvanaController>();
};

TEST_F(SaveResvanaControllerTests, SharesThePropertyWithoutThePin)
{
    stored()->resvana_pincode = "SecretPIN"; // four digits could be part of a price or a link
    const RZShareMessage message = shareMessageWithResvana(*stored());
    EXPECT_TRUE(message.text.contains(stored()->hotel->localizedName()));
    EXPECT_FALSE(message.text.contains(stored()->resvana_pincode));
    const WechatShareActivity activity = wechatActivityForResvana(*stored());
    EXPECT_TRUE(activity.shareDescription.contains(stored()->hotel->localizedName()));
    EXPECT_FALSE(activity.shareLink.isEmpty());
}

TEST_F(SaveResvanaControllerTests, WritesCalendarEventWithPlainDaysAndEscapedText)
{
    // Semicolons, commas and line breaks separate things in iCalendar. Unescaped, the last line of
    // this name would end the event early.
    const QString name = "Inn; Bar, Grill\nEND:VEVENT";
    stored()->hotel->translatedName = name;
    SaveResvanaController::saveResvanaToCalendar(*stored());
    const std::unique_ptr<icalcomponent, decltype(&icalcomponent_free)> calendar(
        icalparser_parse_string(waitForOpenedFile().constData()), icalcomponent_free);
    ASSERT_TRUE(calendar);
    // libical keeps going after a malformed line and notes the error in the tree, so a calendar
    // that isn't null proves too little.
    EXPECT_EQ(icalcomponent_count_errors(calendar.get()), 0);

    icalcomponent *const event = icalcomponent_get_first_component(calendar.get(), ICAL_VEVENT_COMPONENT);
    // Gives an invalid date for a value with a time of day, so the comparisons below fail unless
    // the event has plain days.
    const auto dayOf = [](icaltimetype time) {
        return time.is_date ? QDate(time.year, time.month, time.day) : QDate();
    };
    EXPECT_EQ(dayOf(icalcomponent_get_dtstart(event)), stored()->checkin);
    // The end of an iCalendar event is exclusive. A stay of three nights from January 4 has its
    // checkout on January 7, and the event ends on January 8 so that it covers the checkout day.
    EXPECT_EQ(dayOf(icalcomponent_get_dtend(event)), stored()->checkout.addDays(1));
    EXPECT_EQ(icalcomponent_get_summary(event), "Stay at " + name);
    const QString notes = icalcomponent_get_description(event);
    EXPECT_TRUE(notes.contains("PIN: " + stored()->resvana_pincode)) << qPrintable(notes);
    EXPECT_TRUE(notes.contains("2x "));
    dismissAlert("Calendar event created");

    // Another event for the same stay has another UID, so a calendar adds it instead of updating
    // the first one.
    const QByteArray next = calendarEventForResvana(*stored()).toICalendar();
    EXPECT_FALSE(next.contains(icalcomponent_get_uid(event)));
}

TEST_F(SaveResvanaControllerTests, ClaimsNoCalendarEventWithoutCalendar)
{
    desktop.hasHandler = false;
    bool isSaved = false;
    SaveResvanaController::saveResvanaToCalendar(*stored(), [&] { isSaved = true; });
    waitForOpenedFile();
    EXPECT_FALSE(driver.sees("Calendar event created"));
    EXPECT_FALSE(isSaved);
    // The alert shows the path of the file in place of the success message, so the user can still
    // find it.
    dismissAlert(desktop.opened.toLocalFile());
}

TEST_F(SaveResvanaControllerTests, WritesPdfThatAnotherProgramReads)
{
    // The tags have to appear in the PDF as they are typed. If the name were taken as markup, they
    // would be missing from the extracted text.
    stored()->hotel->translatedName = "Bed & <b>Breakfast</b>";
    const ExperimentVariant injection("pb_inject_max_guests_confirmation_summary_iphone", 1);
    stored()->confirmationScreenContentInjection = {QVariantMap{
        {"location", "summary"}, {"placment", 4}, {"title", "Your comments"}, {"content", "A quiet room, please"}}};
    SaveResvanaController::printResvanaPDF(*stored());
    waitForOpenedFile();
    QProcess reader;
    // The dash sends the text to standard output. If pdftotext isn't installed, waitForFinished()
    // returns false and the test stops there.
    reader.start("pdftotext", {desktop.opened.toLocalFile(), "-"});
    ASSERT_TRUE(reader.waitForFinished());
    // Joins lines and collapses spaces, so a phrase is found even where the page breaks it.
    const QString text = QString::fromUtf8(reader.readAllStandardOutput()).simplified();
    for (const QString &expected :
         {number, stored()->resvana_pincode, stored()->hotel->translatedName, weekdayDateText(stored()->checkin),
          QString("3 nights"), QString("city tax"), QString("Your comments A quiet room, please")})
        EXPECT_TRUE(text.contains(expected)) << qPrintable(expected) << " in " << qPrintable(text);
}

TEST_F(SaveResvanaControllerTests, TellsNextUserNothingAboutSavedFile)
{
    // Without a handler, saving ends in an alert with the file's path. That alert is what the next
    // user must not see.
    desktop.hasHandler = false;
    SaveResvanaController::printResvanaPDF(*stored());
    AccountSession::end(AccountSession::End::SignedOut);
    const QDir documents(UserFiles::path(UserFiles::Folder::Documents));
    // The file is still written after the sign-out. Waiting for it makes the checks below count,
    // because an alert could follow only once the file exists.
    driver.waitUntil([&] { return !documents.entryList({"*.pdf"}, QDir::Files).isEmpty(); });
    driver.settle();
    EXPECT_FALSE(driver.sees(number));
    EXPECT_FALSE(driver.sees(button("OK")));
}

TEST_F(SaveResvanaControllerTests, SavesWalletPassAndShowsPathWithoutHandler)
{
    desktop.hasHandler = false;
    // Far from the zone of the tests: midnight on January 4 in Auckland is 11:00 on January 3 in
    // UTC. A date worked out in the wrong zone would therefore differ.
    stored()->hotelTimeZone = QTimeZone("Pacific/Auckland");
    saver->saveResvanaToPassBook(*stored());
    waitForOpenedFile();
    const QString path = desktop.opened.toLocalFile();
    EXPECT_TRUE(path.endsWith(".pkpass"));
    dismissAlert(path);

    const QTemporaryDir folder;
    // An Error without content means success. The limit on the unpacked size is 1 << 20 bytes, or
    // 1 MiB.
    ASSERT_EQ(unzipFile(path, folder.path(), {.totalSize = 1 << 20}), Error());
    const auto contentOf = [&](const QString &name) { return readFile(folder.filePath(name)); };
    const auto json = [&](const QString &name) { return QJsonDocument::fromJson(contentOf(name)).toVariant().toMap(); };
    const QVariantMap pass = json("pass.json"), checksums = json("manifest.json");
    EXPECT_EQ(pass["formatVersion"], 1);
    EXPECT_EQ(pass["serialNumber"], number);
    // Compares moments, so the pass may write the time with any offset as long as it is the start
    // of the check-in day at the hotel.
    EXPECT_EQ(QDateTime::fromString(pass["relevantDate"].toString(), Qt::ISODate),
              stored()->checkin.startOfDay(stored()->hotelTimeZone));
    EXPECT_TRUE(pass["generic"].toMap().contains("primaryFields"));
    EXPECT_TRUE(checksums.contains("pass.json") && checksums.contains("icon.png"));
    // The manifest maps each file name to the SHA-1 of its content in hexadecimal, so a file that
    // changed after the manifest was made would fail here.
    for (const auto &[name, checksum] : checksums.asKeyValueRange())
        EXPECT_EQ(QCryptographicHash::hash(contentOf(name), QCryptographicHash::Sha1).toHex(), checksum.toByteArray());
    EXPECT_EQ(QImage::fromData(contentOf("icon@2x.png")).size(), QSize(58, 58));
}

TEST_F(SaveResvanaControllerTests, ShowsErrorAndWritesNoPassForWrongPin)
{
    stored()->resvana_pincode = "0";
    saver->saveResvanaToPassBook(*stored());
    // Waits for the button because the test doesn't depend on the wording of the error.
    dismissAlert(button("OK"));
    // The alert ends the attempt, so an address that is still empty means that no pass was opened.
    EXPECT_TRUE(desktop.opened.isEmpty());
}

TEST_F(SaveResvanaControllerTests, SavesPictureUnlessAccessIsDenied)
{
    // Takes the place of the screen's snapshot. Only the size of 30 by 40 is compared later, so
    // the pixels don't matter.
    saver->generateSnapshotBlock = [] { return QImage(30, 40, QImage::Format_Mono); };
    // Reads the folder anew at each call, so the checks see what the last save has changed.
    const auto pictures = [] { return QDir(UserFiles::path(UserFiles::Folder::Pictures)).entryInfoList(QDir::Files); };
    const ExperimentVariant explainsDenial("ios_show_camera_permission_denied_modal", 1);
    PersonalApps::current().allowsPhotoAccess = false;
    saver->saveResvanaToPhotosAlbum(*stored());
    driver.settle();
    driver.tap(button("Settings"));
    // With the experiment on, a denial leads to an alert whose button opens the settings.
    EXPECT_EQ(desktop.opened, QUrl(UIApplicationOpenSettingsURLString));
    EXPECT_TRUE(pictures().isEmpty());

    // The same controller is used again, so it has to check the permission at each save and not
    // remember the denial.
    PersonalApps::current().allowsPhotoAccess = true;
    saver->saveResvanaToPhotosAlbum(*stored());
    dismissAlert("Your confirmation is saved in your pictures.");
    // One file after two attempts: the denied one has left nothing behind.
    ASSERT_EQ(pictures().size(), 1);
    EXPECT_EQ(QImage::fromData(readPrivateFile(pictures().first().filePath())).size(), QSize(30, 40));
}
