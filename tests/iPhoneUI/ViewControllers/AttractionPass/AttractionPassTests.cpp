/*
 * Walks through the attraction pass screens: the pass with its QR codes, the form for a new card,
 * and the way from the offer over the instructions to payment. Each screen is pushed above an
 * empty root, so that closing it has somewhere to return to. Codes are checked by decoding the
 * saved screenshots, and cards by what the scanner screen hands to its callback. The purchase
 * tests need reserve() first, since their screens are built from stored().
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/Managing/StoredReservation.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/AttractionPass/CardScannerViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/QRCodeImage.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassActivateIntroViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassActivateViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassInstructionViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassViewController.h"

#include <zbar.h>

namespace {

class AttractionPassTests : public StoredReservation, public ScreensUnderTest
{
protected:
    void show(const std::shared_ptr<UIViewController> &screen)
    {
        navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
        driver.open(navigation);
        navigation->pushViewController(screen, false);
        driver.settle();
    }
    // Wraps the texts in the nested JSON form that the model is read from: pass_info holds
    // pass_codes, a list of pass_code and pass_type. The size is read before the entry is
    // appended, so the first type is "Guest 1".
    static std::shared_ptr<const RZJSONAttractionPassInfo> pass(const QStringList &texts)
    {
        QVariantList codes;
        for (const QString &text : texts)
            codes += QVariantMap{{"pass_code", text}, {"pass_type", "Guest " + QString::number(codes.size() + 1)}};
        return RZJSONWrapper::fromJSON<RZJSONAttractionPassInfo>(
            QVariantMap{{"pass_info", QVariantMap{{"pass_codes", codes}}}});
    }
    // Returns the first code found in the picture, or an empty string if there is none.
    static QString readQRCode(const QString &screenshot)
    {
        QImage image = QImage(screenshot).convertToFormat(QImage::Format_Grayscale8);
        zbar::ImageScanner scanner;
        scanner.set_config(zbar::ZBAR_NONE, zbar::ZBAR_CFG_ENABLE, 1);
        QByteArray pixels;
        // QImage pads each line to a multiple of four bytes, while the scanner expects the lines
        // without gaps. At a width of 375 a line takes 376 bytes, so only the first 375 are
        // copied; otherwise each row would be shifted further.
        for (int row = 0; row < image.height(); ++row)
            pixels.append(reinterpret_cast<const char *>(image.constScanLine(row)), image.width());
        // The image refers to the bytes in pixels, which must therefore stay alive and unchanged
        // until the scan is done.
        zbar::Image scanned(unsigned(image.width()), unsigned(image.height()), "Y800", pixels.constData(),
                            size_t(pixels.size()));
        return scanner.scan(scanned) > 0 ? QString::fromStdString(scanned.symbol_begin()->get_data()) : QString();
    }

    std::shared_ptr<UINavigationController> navigation;
};

} // namespace

TEST_F(AttractionPassTests, ShowsScannableCodeOnEachPage)
{
    // The second text has characters outside ASCII, so it comes back intact only if it was encoded
    // as UTF-8.
    show(std::make_shared<RZAttractionPassViewController>(pass({"12345-1-abc", "12345-2-é漢"})));
    EXPECT_EQ(readQRCode(Driver::saveScreenshot("attraction pass")), "12345-1-abc");
    EXPECT_TRUE(driver.sees("Guest 1"));
    driver.drag({300, 300}, {40, 300});
    driver.settle();
    EXPECT_EQ(readQRCode(Driver::saveScreenshot("attraction pass, second guest")), "12345-2-é漢");
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_EQ(navigation->viewControllers().size(), 1u);
}

// The second number is typed without a tap between, so the full first field has to pass on the
// focus by itself. The tap on the security code then skips the holder, for whom a fixed name is
// filled in.
TEST_F(AttractionPassTests, NewCardNeedsNoHolder)
{
    std::shared_ptr<CreditCard> scanned;
    show(std::make_shared<CardScannerViewController>([&](const auto &card) { scanned = card; }));
    driver.type("4111111111111111");
    driver.type("1230");
    driver.tap(field("Security code (CVC)"));
    driver.type("737");
    driver.tap(button("Pay"));
    ASSERT_TRUE(scanned);
    EXPECT_EQ(scanned->number, "4111111111111111");
    EXPECT_EQ(scanned->cardholder, "Scanned Card");
}

// A full field has already moved the focus on, so a Tab right after it must not move it once more.
// If it did, the next text would land one field too far. The empty name shows that Tab still
// leaves a field in which nothing was typed.
TEST_F(AttractionPassTests, TabAfterFullFieldOfNewCardSkipsNoField)
{
    for (const QString name : {"Ada Byron", ""}) {
        std::shared_ptr<CreditCard> scanned;
        show(std::make_shared<CardScannerViewController>([&](const auto &card) { scanned = card; }));
        for (const QString &text : {QString("4111111111111111"), QString("1230"), name, QString("737")}) {
            driver.type(text);
            driver.press(Qt::Key_Tab);
        }
        driver.tap(button("Pay"));
        ASSERT_TRUE(scanned);
        EXPECT_EQ(scanned->number, "4111111111111111");
        EXPECT_EQ(scanned->cardholder, name.isEmpty() ? "Scanned Card" : name);
    }
}

TEST_F(AttractionPassTests, LeadsFromOfferToCards)
{
    reserve();
    // The city is set before the screen is made, because the offer's text names it.
    stored()->hotelCity = "Rome";
    show(std::make_shared<RZAttractionPassActivateIntroViewController>(stored()));
    EXPECT_TRUE(driver.sees("See the sights of Rome with one pass"));
    Driver::saveScreenshot("attraction pass, offer");
    driver.tap(button("How it works"));
    driver.settle();
    EXPECT_TRUE(driver.sees("City Museum"));
    Driver::saveScreenshot("attraction pass, instructions");
    driver.tap(button("Close"));
    driver.settle();
    driver.tap(button("Get your pass"));
    driver.settle();
    Driver::saveScreenshot("attraction pass, payment");
    driver.tap(button("Use a new card"));
    driver.settle();
    // Nothing was typed, so paying brings up the message about the number instead of a purchase.
    driver.tap(button("Pay"));
    driver.settle();
    EXPECT_TRUE(driver.sees("This card number isn't valid. Please check it."));
    Driver::saveScreenshot("attraction pass, new card");
    driver.tap(button("OK"));
    driver.settle();
}

// No passes are offered here, so the purchase fails.
TEST_F(AttractionPassTests, ReportsFailureAfterPageHasClosed)
{
    reserve();
    show(std::make_shared<RZAttractionPassActivateViewController>(stored()));
    const Weak<UIViewController> page = navigation->topViewController();
    driver.tap(button("Use a new card"));
    driver.settle();
    driver.type("4111111111111111");
    driver.type("1230");
    driver.tap(field("Security code (CVC)"));
    driver.type("737");
    driver.tap(button("Pay"));
    // The fixture's own reference has to go as well as the window's, or the page would stay alive.
    // The purchase is still under way here and must not hold the page either; its failure is then
    // reported above the new screen.
    navigation.reset();
    driver.open(std::make_shared<UIViewController>());
    EXPECT_FALSE(page);
    driver.waitFor(button("OK")).tap();
}
