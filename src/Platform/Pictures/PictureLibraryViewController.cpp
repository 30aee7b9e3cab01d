/*
 * Fills a grid from a folder listing and hands the picture that the user taps to picked_.
 * listFiles() runs when the view loads and when the application becomes active; it lists on a
 * background queue and showFiles() takes the result on the main thread. Cells get their thumbnails
 * from a cache or, through loadThumbnail(), from a second queue. A tap reads the file again in a
 * larger size, and finishReading() passes it on or shows an alert.
 */
#include "Platform/Pictures/PictureLibraryViewController.h"

#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserFiles.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"

#include <QFileInfo>

// The pale background shows until the thumbnail arrives, and stays if the file can't be read.
class PictureLibraryViewController::Cell : public UICollectionViewCell
{
public:
    Cell()
    {
        thumbnail->setContentMode(UIViewContentMode::ScaleAspectFill);
        thumbnail->setClipsToBounds(true);
        contentView()->setBackgroundColor(QColor(229, 233, 237));
        addFillingSubview(*contentView(), thumbnail);
        setAccessibilityTraits(TraitButton);
    }

    const std::shared_ptr<UIImageView> thumbnail = std::make_shared<UIImageView>();
    // Replaced when the cell is reused, which drops the thumbnail that is still being read.
    std::shared_ptr<const QString> file;
};

PictureLibraryViewController::PictureLibraryViewController(std::function<void(const QImage &)> picked)
    : picked_(std::move(picked))
{
    setTitle(UIApplication::shared().systemText("Photos"));
}

void PictureLibraryViewController::viewDidLoad()
{
    constexpr double gap = 2;
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setMinimumInteritemSpacing(gap);
    layout->setMinimumLineSpacing(gap);
    grid_ = std::make_shared<UICollectionView>(QRectF(), layout);
    grid_->setBackgroundColor(Qt::white);
    grid_->setAlwaysBounceVertical(true);
    grid_->registerClassForCellWithReuseIdentifier<Cell>("picture");
    grid_->setDataSource(this);
    grid_->setDelegate(this);
    spinner_ = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    // Turns until showFiles() brings the first list.
    spinner_->startAnimating();

    emptyLabel_ = std::make_shared<UILabel>();
    emptyLabel_->setText(UIApplication::shared().systemText("No pictures yet") + u'\n'
                         + UIApplication::shared()
                               .systemText("Pictures in %1 appear here")
                               .arg(UserFiles::path(UserFiles::Folder::Pictures)));
    emptyLabel_->setTextColor(QColor(62, 72, 83));
    emptyLabel_->setTextAlignment(TextAlignment::Center);
    emptyLabel_->setNumberOfLines(0);
    // Stays hidden until a listing has come back empty, so it doesn't flash up while the folder is
    // still being read.
    emptyLabel_->setHidden(true);

    view()->setBackgroundColor(Qt::white);
    addFillingSubview(*view(), grid_);
    // Added after the grid, so that they lie above it.
    addConstrainedSubviews(*view(), {emptyLabel_, spinner_});
    activate({
        spinner_->centerX() == view()->centerX(),
        spinner_->centerY() == view()->centerY(),
        emptyLabel_->centerY() == view()->centerY(),
        emptyLabel_->leading() == view()->leading() + 32,
        emptyLabel_->trailing() == view()->trailing() - 32,
    });
    listFiles();
    // The user may have added pictures in another application.
    returns_ = NotificationCenter::observe(UIApplicationDidBecomeActiveNotification,
                                           [this](const Notification &) { listFiles(); });
}

void PictureLibraryViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // PictureScreen hides the bar when it appears, so it has to be brought back here. Without a
    // navigation controller there is nothing to show.
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(false, animated);
}

void PictureLibraryViewController::listFiles()
{
    // The background block uses no member of the controller; files_ changes on the main thread,
    // inside `show`.
    reading_.async([show = guarded(this, [this](const QStringList &files) { showFiles(files); })] {
        const QStringList files = pictureFilesIn(UserFiles::path(UserFiles::Folder::Pictures));
        DispatchQueue::main().async([show, files] { show(files); });
    });
}

void PictureLibraryViewController::showFiles(const QStringList &files)
{
    spinner_->stopAnimating();
    emptyLabel_->setHidden(!files.isEmpty());
    if (std::exchange(files_, files) != files) // else a press on a picture would be lost
        grid_->reloadData();
}

// The grid

QSizeF PictureLibraryViewController::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &grid,
                                                                                UICollectionViewFlowLayout &layout,
                                                                                const IndexPath &)
{
    constexpr double widest = 130;
    const double width = grid.bounds().width(), gap = layout.minimumInteritemSpacing();
    // At least three columns, and more once the grid is wider than 390. A width of 375 gives 3
    // columns of floor((375 - 4) / 3) = 123, and 768 gives 6 columns of floor((768 - 10) / 6) =
    // 126.
    const double columns = std::max(3.0, std::ceil(width / widest));
    // Rounded down, because cells that are a fraction too wide would no longer fit side by side,
    // and the last would move to the next row.
    const double side = std::floor((width - (columns - 1) * gap) / columns);
    return {side, side};
}

std::shared_ptr<UICollectionViewCell>
PictureLibraryViewController::collectionViewCellForItemAtIndexPath(UICollectionView &grid, const IndexPath &path)
{
    const auto cell = grid.dequeueReusableCellWithReuseIdentifier<Cell>("picture", path);
    const QString &file = files_[path.row];
    cell->setAccessibilityLabel(QFileInfo(file).completeBaseName());
    // A new string even for the same path: what counts is that the old one goes away, which tells
    // earlier loads that this cell has moved on. It must be set before loadThumbnail(), which
    // watches it.
    cell->file = std::make_shared<const QString>(file);
    // The cache owns this image and may delete it at a later insertion, so it is copied into the
    // view right away and the pointer isn't kept.
    const QImage *known = thumbnails_.object(file);
    // Without a known thumbnail the view is emptied, or a reused cell would show the picture of
    // its former file.
    cell->thumbnail->setImage(known ? *known : QImage());
    if (!known)
        loadThumbnail(cell, file);
    return cell;
}

void PictureLibraryViewController::loadThumbnail(const std::shared_ptr<Cell> &cell, const QString &file)
{
    constexpr int side = 320;
    // Weak, so that a waiting load doesn't itself keep the request alive.
    const std::weak_ptr<const QString> wanted = cell->file;
    const auto show = guarded(this, [this, cell = Weak<Cell>(cell), file, wanted](const QImage &image) {
        // The cache takes ownership of the new image. It is stored even if the cell has moved on,
        // since the reading is already done. An unreadable file is stored as an empty image that
        // costs 0 bytes, so it isn't read again while it stays in the cache.
        thumbnails_.insert(file, new QImage(image), image.sizeInBytes());
        if (cell && !wanted.expired())
            cell->thumbnail->setImage(image);
    });
    thumbnailing_.async([file, wanted, show] {
        // Checked when the block's turn comes, so after fast scrolling the files of cells that
        // have moved on are skipped without being read.
        if (!wanted.expired())
            DispatchQueue::main().async([show, image = readPictureFile(file, side).image] { show(image); });
    });
}

void PictureLibraryViewController::collectionViewDidSelectItemAtIndexPath(UICollectionView &grid, const IndexPath &path)
{
    // Larger pictures are scaled while being read: 6000 by 4000 becomes 4096 by 2730.
    constexpr int longestSide = 4096;
    grid.deselectItemAtIndexPath(path, false);
    // A tap during a read is ignored, so picked_ isn't called twice for a double tap. The cell was
    // deselected before this, so it doesn't stay highlighted either way.
    if (std::exchange(isReading_, true))
        return;
    spinner_->startAnimating();
    // The path is copied now, because a new listing may replace files_ before the block runs.
    reading_.async([file = files_[path.row],
                    finish = guarded(this, [this](const PictureFile &picture) { finishReading(picture); })] {
        DispatchQueue::main().async([finish, picture = readPictureFile(file, longestSide)] { finish(picture); });
    });
}

void PictureLibraryViewController::finishReading(const PictureFile &picture)
{
    // Cleared before the result is handled, so the user can choose again after a failure or after
    // coming back to the grid.
    isReading_ = false;
    spinner_->stopAnimating();
    if (picture.problem == PictureProblem::None)
        return picked_(picture.image);
    const UIApplication &application = UIApplication::shared();
    const auto alert = std::make_shared<UIAlertController>(
        application.systemText("Cannot open this file"),
        application.systemText(picture.problem == PictureProblem::TooLarge ? "The picture is too large"
                                                                           : "It is damaged or not a picture"),
        UIAlertControllerStyle::Alert);
    alert->addAction(std::make_shared<UIAlertAction>(application.systemText("Done"), UIAlertActionStyle::Default));
    presentViewController(alert, true);
}
