/*
 * Operates the image picker as a user would, by taps, drags and visible texts, with files in the
 * pictures folder or a simulated camera as its source. The fixture is the picker's delegate: it
 * keeps the picked image and dismisses the picker, so a test waits until an image is there and
 * then examines it. Many pictures are red above blue and stored on their side, which makes a
 * missing turn visible in the size or the colours. The last test reads picture files directly,
 * without a picker.
 */
#include "Platform/Pictures/UIImagePickerController.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/WorkerActivity.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "Platform/Pictures/PictureFiles.h"
#include "Platform/Storage/UserFiles.h"
#include "Support/Driver.h"

#include <QBuffer>
#include <QPainter>

namespace {

// Red above blue.
QImage redAboveBlue(const QSize &size)
{
    QImage image(size, QImage::Format_RGB32);
    image.fill(Qt::red);
    // The rectangle is as high as the whole image and reaches past its bottom edge, where the
    // painter clips it. With a height of 400 it starts at 200, so the rows from 200 to 399 become
    // blue.
    QPainter(&image).fillRect(0, size.height() / 2, size.width(), size.height(), Qt::blue);
    return image;
}

// A JPEG whose camera was held upright, so that its first column is the picture's top row.
QByteArray turnedJpeg(const QImage &image)
{
    static const QByteArray turnedClockwise = QByteArray::fromHex("ffe10022"
                                                                  "457869660000"
                                                                  "4d4d002a00000008"
                                                                  "0001"
                                                                  "0112000300000001"
                                                                  "00060000"
                                                                  "00000000");
    QBuffer buffer;
    image.save(&buffer, "JPEG", 95);
    QByteArray jpeg = buffer.data();
    // The segment goes behind the two-byte marker that begins a JPEG file. In front of it, the
    // file would no longer be recognised as a JPEG.
    return jpeg.insert(2, turnedClockwise);
}

class UIImagePickerControllerTests : public testing::Test, public Object, public UIImagePickerControllerDelegate
{
protected:
    static QString save(const QString &name, const QByteArray &content)
    {
        return UserFiles::save(UserFiles::Folder::Pictures, name, "jpg", content).path;
    }

    // Opens a plain screen and presents the picker on top of it, so that there is something to
    // return to on dismissal. The crop step is set before the presentation, and only if a shape is
    // given.
    void present(UIImagePickerControllerSourceType source, std::optional<PictureCropShape> shape = {})
    {
        const auto screen = std::make_shared<UIViewController>();
        driver.open(screen);
        picker = std::make_shared<UIImagePickerController>(source);
        picker->setImagePickerDelegate(this);
        if (shape)
            picker->setCropStep(*shape);
        screen->presentViewController(picker, true);
        driver.settle();
    }

    void imagePickerControllerDidFinishPicking(UIImagePickerController &sender, const PickedImage &image) override
    {
        picked = image;
        sender.dismissViewController(true);
    }

    Driver driver;
    std::shared_ptr<UIImagePickerController> picker;
    std::optional<PickedImage> picked;
};

using Source = UIImagePickerControllerSourceType;

} // namespace

TEST_F(UIImagePickerControllerTests, CropsMovedPictureOfTurnedFile)
{
    // The turn by -90 degrees stores the 800 by 400 picture as 400 by 800, with red on the left.
    // The picker must turn it back, hence the 800 by 400 expected of the original image below.
    save("Beach", turnedJpeg(redAboveBlue({800, 400}).transformed(QTransform().rotate(-90))));
    present(Source::PhotoLibrary, PictureCropShape::Circle);
    driver.waitFor("Beach").tap();
    driver.waitFor(heading("Move and scale"));
    driver.settle();
    Driver::saveScreenshot("Image picker, crop step");
    driver.drag({100, 300}, {300, 300}); // shows the left end
    driver.settle();
    driver.tap(button("Choose"));
    driver.waitUntil([&] { return picked.has_value(); });
    driver.settle();
    EXPECT_EQ(picked->originalImage.bitmap().size(), QSize(800, 400));
    const QImage cropped = picked->editedImage.bitmap();
    // A circular crop still yields a square bitmap, here with the picture's full height of 400 as
    // its side.
    EXPECT_EQ(cropped.size(), QSize(400, 400));
    // Both points lie in the same column. If the turn were ignored, red and blue would stand side
    // by side and the two points would have the same colour.
    EXPECT_GT(cropped.pixelColor(200, 100).red(), 200);
    EXPECT_GT(cropped.pixelColor(200, 300).blue(), 200);
    EXPECT_FALSE(driver.sees(button("Choose")));
}

TEST_F(UIImagePickerControllerTests, ExplainsWhyItRefusesFile)
{
    save("Notes", "not a picture");
    save("Plan", R"(<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"/>)"); // it could name other files
    // This is 65 MiB of content that isn't a picture either. The reason expected for it is the
    // size, so the size has to be checked before the content is decoded.
    save("Panorama", QByteArray(65 << 20, 'x'));
    present(Source::PhotoLibrary);
    // The picker stays open after each refusal, so the next file can be tapped as soon as the
    // message is closed.
    for (const auto &[file, reason] :
         {std::pair("Notes", "It is damaged or not a picture"), std::pair("Plan", "It is damaged or not a picture"),
          std::pair("Panorama", "The picture is too large")}) {
        driver.waitFor(file).tap();
        driver.waitFor(reason);
        driver.settle();
        Driver::saveScreenshot(QString("Image picker, refused %1").arg(file));
        driver.tap(button("Done"));
        EXPECT_FALSE(picked);
    }
    driver.tap(button("Cancel"));
    EXPECT_FALSE(driver.sees("Notes"));
}

TEST_F(UIImagePickerControllerTests, SaysWhereToPutPicturesAndShowsThemOnReturn)
{
    present(Source::PhotoLibrary);
    driver.waitFor("No pictures yet");
    Driver::saveScreenshot("Image picker, empty");
    EXPECT_TRUE(driver.sees(UserFiles::path(UserFiles::Folder::Pictures)));

    save("Beach", turnedJpeg(redAboveBlue({40, 80})));
    // The file was added while the picker was already showing its empty list. Becoming active is
    // the signal on which it looks into the folder again.
    NotificationCenter::post(UIApplicationDidBecomeActiveNotification);
    driver.waitFor("Beach");
    EXPECT_FALSE(driver.sees("No pictures yet"));
}

TEST_F(UIImagePickerControllerTests, PicksPictureThatWasPressedBeforeActivation)
{
    save("Beach", turnedJpeg(redAboveBlue({40, 80})));
    present(Source::PhotoLibrary);
    driver.touch(driver.waitFor("Beach").frame().center());
    driver.wait(0.2);
    NotificationCenter::post(UIApplicationDidBecomeActiveNotification);
    // The activation makes the picker read the folder again while the finger is still down.
    // Lifting it only after the workers are done proves that the refreshed list doesn't swallow
    // the press.
    driver.waitUntil([] { return !areWorkersBusy(); });
    driver.settle();
    driver.lift();
    driver.waitUntil([&] { return picked.has_value(); });
}

TEST_F(UIImagePickerControllerTests, TakesPictureOfCamera)
{
    EXPECT_FALSE(UIImagePickerController::isSourceTypeAvailable(Source::Camera));
    DeviceCamera::current().frontView = redAboveBlue({300, 400});
    // A camera that fails still counts as available. What matters is that it has a view, which it
    // lacked at the first check.
    DeviceCamera::current().fails = true;
    EXPECT_TRUE(UIImagePickerController::isSourceTypeAvailable(Source::Camera));
    present(Source::Camera);
    const auto overlay = std::make_shared<UILabel>();
    overlay->setText("Overlay");
    picker->setCameraOverlayView(overlay);
    driver.tap(button("Take photo"));
    driver.waitFor("Cannot take the photo");
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_FALSE(picked);

    // The picker survives the failed attempt with its overlay in place, and a second tap on the
    // same button takes the photo.
    DeviceCamera::current().fails = false;
    EXPECT_TRUE(driver.sees("Overlay"));
    Driver::saveScreenshot("Image picker, camera");
    driver.tap(button("Take photo"));
    driver.waitUntil([&] { return picked.has_value(); });
    EXPECT_EQ(picked->originalImage.bitmap().size(), QSize(300, 400));
    // No crop step was requested, so there is only an original image.
    EXPECT_TRUE(picked->editedImage.isNull());
}

TEST(PictureFilesTests, ScalesLargePicturesWhileReading)
{
    const QString path =
        UserFiles::save(UserFiles::Folder::Pictures, "Wide", "jpg", turnedJpeg(redAboveBlue({600, 300}))).path;
    // The file holds 600 by 300 points and its turn makes that 300 by 600. Fitting the longer side
    // into 100 divides both by 6, which gives 50 by 100.
    EXPECT_EQ(readPictureFile(path, 100).image.size(), QSize(50, 100));
    EXPECT_EQ(pictureFilesIn(UserFiles::path(UserFiles::Folder::Pictures)), QStringList{path});
}
