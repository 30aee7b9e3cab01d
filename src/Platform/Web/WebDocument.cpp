/*
 * Keeps a page as a QTextDocument and fetches its images and style sheets. show() simplifies the
 * HTML and lets Qt read it; Qt then asks loadResource() for resources, which answers with
 * placeholders and starts the loads. Each load ends in finished(), which stores the result and
 * schedules showResources(). That reads the same HTML again, now with the stored resources, and
 * has the owner lay it out. stopLoading() separates one page from the next, so that late results
 * of the old page are ignored. Members are used on the main thread; only the decoding of images
 * runs on another queue.
 */
#include "Platform/Web/WebDocument.h"

#include "Platform/Storage/ImageDecoding.h"
#include "Platform/Text/FontBook.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

#include <QAbstractTextDocumentLayout>
#include <QElapsedTimer>
#include <QImage>
#include <QTextBlock>
#include <QTextTable>

static constexpr double shortestPause = 0.05, maxImageHeight = 4000;

WebDocument::WebDocument(Callbacks callbacks) : callbacks_(std::move(callbacks))
{
    constexpr int size = 16;
    QFont font = FontBook::qtFont(UIFont::systemFont(size)); // with the ideographs of the current language
    font.setPixelSize(size);
    setDefaultFont(font);
    setDocumentMargin(16);
    setDefaultStyleSheet(
        QString("a { color: %1; text-decoration: none }").arg(UIApplication::shared().defaultTintColor().name()));
    QTextOption option = defaultTextOption();
    // Breaks words that are wider than the page, which would otherwise make it wider than the
    // view.
    option.setWrapMode(QTextOption::WrapAtWordBoundaryOrAnywhere);
    setDefaultTextOption(option);
}

WebDocument::~WebDocument()
{
    stopLoading();
}

void WebDocument::stopLoading()
{
    // Three things keep the old page's results out: tasks are cancelled, queued decodings find
    // their flag set to true, and finished() ignores addresses that aren't in loading_. The new
    // page gets a flag of its own, so setting the old one doesn't affect it.
    for (const auto &task : std::exchange(tasks_, {}))
        task->cancel();
    *std::exchange(isLeft_, std::make_shared<std::atomic<bool>>(false)) = true;
    nextLayout_.end();
    // These still have placeholders in resources_, which would otherwise pass for the loaded
    // resource on the next page.
    for (const QUrl &address : std::exchange(loading_, {}))
        resources_.remove(address); // retry on the next request
    requested_ = 0;
}

void WebDocument::show(const QString &html, const QUrl &address)
{
    stopLoading();
    // Resources are kept from page to page, but a new page finds at least half of the image memory
    // free.
    if (imageSize_ > maxImageSize / 2) {
        resources_.clear();
        imageSize_ = 0;
    }
    html_ = simplifiedHtml(html);
    // Needed before the HTML is read, since loadResource() resolves relative addresses with it.
    address_ = address;
    pause_ = shortestPause;
    readHtml();
    loadImages();
}

static double heightOfCells(const QTextTable &table)
{
    const QTextTableFormat look = table.format();
    // Ten rows with a padding of 2, a border of 1 and a spacing of 2 add 10 * (2 * 3 + 2) = 80.
    double height = table.rows() * (2 * (look.cellPadding() + look.border()) + look.cellSpacing());
    for (int row = 0; row < table.rows(); ++row) {
        for (int column = 0; column < table.columns(); ++column) {
            // A merged cell is counted for each place it covers, which can only raise the
            // estimate.
            const QTextTableCellFormat cell = table.cellAt(row, column).format().toTableCellFormat();
            height += cell.topPadding() + cell.bottomPadding() + cell.topBorder() + cell.bottomBorder();
        }
    }
    return height;
}

static double heightOfFrames(const QTextFrame &frame)
{
    double height = 0;
    // Adds just the edges of frames and tables, at every level; mostHeight() counts the text
    // inside them.
    for (const QTextFrame *child : frame.childFrames()) {
        const QTextFrameFormat format = child->frameFormat();
        height += format.topMargin() + format.bottomMargin() + 2 * (format.padding() + format.border());
        if (const auto *table = qobject_cast<const QTextTable *>(child))
            height += heightOfCells(*table);
        height += heightOfFrames(*child);
    }
    return height;
}

// More than any layout of the text can take, even with each character on a line of its own.
static double mostHeight(const QTextDocument &text)
{
    double height = 0;
    for (QTextBlock block = text.begin(); block.isValid(); block = block.next()) {
        const QTextBlockFormat format = block.blockFormat();
        // A proportional height is a percentage: 150 stretches lines by 1.5, and less than 100
        // counts as 100, to stay on the high side. Other kinds are added to each line as a length.
        const bool isRelative = format.lineHeightType() == QTextBlockFormat::ProportionalHeight;
        const double stretch = isRelative ? std::max(1.0, format.lineHeight() / 100) : 1;
        const double spacing = isRelative ? 0 : format.lineHeight();
        height += format.topMargin() + format.bottomMargin();
        for (auto part = block.begin(); !part.atEnd(); ++part) {
            const QTextCharFormat look = part.fragment().charFormat();
            const QTextImageFormat image = look.toImageFormat();
            // An image without a given height may turn out as high as imageForPage() allows.
            const double imageHeight = !image.isValid() ? 0 : image.height() > 0 ? image.height() : maxImageHeight;
            const double line = 1.5 * QFontInfo(look.font()).pixelSize() + imageHeight;
            // Every character counts as a line: 100 characters of 16 pixels make 100 * 24 = 2400.
            height += part.fragment().length() * (stretch * line + spacing);
        }
    }
    return height + heightOfFrames(*text.rootFrame());
}

void WebDocument::readHtml()
{
    // Every reading asks for the linked style sheets again and has to pay for them again, so it
    // starts with a full budget.
    styles_ = StyleBudget(html_);
    // Qt must not lay out the text before its height has been checked.
    setLayoutEnabled(false);
    setHtml(html_);
    // About 8.4 million pixels. The 300,000 characters that simplifiedHtml() admits take up to 7.2
    // million at 16 pixels, so it takes larger text, big images or wide margins to exceed it.
    constexpr double overflow = std::numeric_limits<int>::max() / 256; // from there on, Qt's layout never ends
    if (mostHeight(*this) > overflow) {
        // Plain text has no images, tables or margins that add to the height. Setting it also
        // drops the title, which is therefore put back.
        const QString title = metaInformation(DocumentTitle);
        setPlainText(toPlainText());
        setMetaInformation(DocumentTitle, title);
    }
    setLayoutEnabled(true);
}

// Qt requests an image whose size is given only when it paints it, which would be after the page has loaded.
void WebDocument::loadImages()
{
    for (QTextBlock block = begin(); block.isValid(); block = block.next()) {
        for (auto part = block.begin(); !part.atEnd(); ++part) {
            // Called for its effect: it leads to loadResource(), which starts the load.
            if (const QTextImageFormat image = part.fragment().charFormat().toImageFormat(); image.isValid())
                resource(ImageResource, QUrl(image.name()));
        }
    }
}

void WebDocument::layOut(double width)
{
    if (width != textWidth())
        setTextWidth(width);
}

// Without a placeholder image, Qt would try to load a local file of that name.
static QVariant placeholderResource(int type)
{
    // A transparent pixel stands for an image and an empty string for a style sheet.
    static const QImage invisible = [] {
        QImage image(1, 1, QImage::Format_ARGB32_Premultiplied);
        image.fill(Qt::transparent);
        return image;
    }();
    return type == QTextDocument::ImageResource ? QVariant(invisible) : QVariant(QString());
}

QVariant WebDocument::loadResource(int type, const QUrl &name)
{
    const QUrl address = address_.resolved(name);
    // The placeholder is stored before the load starts, so an address that occurs several times is
    // loaded once. It also stays after a failure, so reading the page again doesn't repeat the
    // request.
    if (!resources_.contains(address)) {
        resources_.insert(address, placeholderResource(type));
        load(type, address);
    }
    const QVariant resource = resources_.value(address);
    return type == StyleSheetResource ? styles_.spend(resource.toString()) : resource;
}

void WebDocument::load(int type, const QUrl &address)
{
    const bool isIncluded = address.scheme() == "data" && type == ImageResource;
    // Other addresses keep their placeholder and don't count towards the progress.
    if (!isIncluded && address.scheme() != "https" && address.scheme() != "http")
        return;
    ++requested_;
    loading_.insert(address);
    // The data follows the comma: "image/png;base64,AAAA" gives "AAAA". Such an image is decoded
    // like a loaded one and counts towards the progress.
    if (isIncluded)
        return decode(address, QByteArray::fromBase64(address.path().section(',', 1).toLatin1()));

    constexpr qint64 megabyte = 1 << 20;
    tasks_.push_back(
        session_.dataTask({.url = address, .maxResponseSize = type == StyleSheetResource ? megabyte : 10 * megabyte}));
    tasks_.back()->resume(DispatchQueue::main(),
                          guarded(this, [this, type, address](const URLSessionTask::Outcome &outcome) {
                              // A failure is reported too, without a resource, or the progress
                              // would never reach 1.
                              if (outcome.error || outcome.response.status >= 400)
                                  finished(address, {});
                              else if (type == StyleSheetResource)
                                  finished(address, QString::fromUtf8(outcome.body));
                              else
                                  decode(address, outcome.body);
                          }));
}

// The image in the size in which the page shows it.
static QImage imageForPage(const QByteArray &data, double pageWidth, double scale)
{
    QImage image = decodedImage(data);
    if (image.isNull())
        return image;
    // In the page's units, while `pixels` is in those of the screen. An image of 3000 x 1000 on a
    // page 300 wide with a scale of 2 is shown at 300 x 100 and stored with 600 x 200 pixels,
    // hence a ratio of 2.
    QSizeF size = image.size();
    if (size.width() > pageWidth || size.height() > maxImageHeight)
        size.scale(pageWidth, maxImageHeight, Qt::KeepAspectRatio);
    // A very flat or narrow image could otherwise round to a size of 0.
    const QSize pixels = (size * scale).toSize().expandedTo({1, 1});
    // Images are only made smaller: one with 100 x 50 pixels keeps them and gets a ratio of 1.
    if (pixels.width() < image.width() || pixels.height() < image.height())
        image = image.scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    image.setDevicePixelRatio(image.width() / size.width());
    return image;
}

void WebDocument::decode(const QUrl &address, const QByteArray &data)
{
    const UIScreen &screen = UIScreen::main();
    // Before the first layout there is no text width, so the screen's has to do.
    const double width = textWidth() > 0 ? textWidth() - 2 * documentMargin() : screen.bounds().width();
    const auto decoded = guarded(this, [this, address](const QImage &image) { finished(address, image); });
    // Works on copies instead of members, as the page may be left or the document destroyed in the
    // meantime.
    decoding_.async([=, isLeft = isLeft_, scale = screen.scale()] {
        if (*isLeft)
            return;
        const QImage image = imageForPage(data, width, scale);
        // Back to the main thread, where finished() may change the members.
        DispatchQueue::main().async([=] { decoded(image); });
    });
}

void WebDocument::finished(const QUrl &address, const QVariant &resource)
{
    if (!loading_.remove(address)) // of an earlier page
        return;
    const QImage image = resource.value<QImage>();
    // A null image is either a style sheet, which is a string, or a failure. An image that would
    // exceed the memory limit is treated like a failure: the placeholder stays.
    const bool isShown =
        image.isNull() ? resource.typeId() == QMetaType::QString : imageSize_ + image.sizeInBytes() <= maxImageSize;
    if (isShown) {
        imageSize_ += image.sizeInBytes();
        resources_[address] = resource;
        // Each layout is one of the whole page, so resources that arrive together share it.
        if (!nextLayout_)
            nextLayout_ = DispatchQueue::main().after(pause_, [this] { showResources(); });
    }
    // Also after a failure, since the address has left loading_ either way.
    callbacks_.advanced();
}

void WebDocument::showResources()
{
    // Measures reading and layout together, as changed() is expected to lay the page out before it
    // returns. If both take 200 ms, the next pause lasts 2 s; at 3 ms it is the shortest, 0.05 s.
    QElapsedTimer layout;
    layout.start();
    // finished() schedules a layout only if none is pending, so without this there would be no
    // further one.
    nextLayout_.end();
    readHtml();
    callbacks_.changed();
    // However slowly resources arrive, most of the main thread's time remains for the user.
    pause_ = std::max(shortestPause, 10 * double(layout.elapsed()) / 1000);
}

QHash<QString, QRectF> WebDocument::imageFrames() const
{
    QHash<QString, QRectF> frames;
    for (QTextBlock block = begin(); block.isValid(); block = block.next()) {
        // Lines have positions relative to their block's layout, so this is where that layout
        // begins in the document.
        const QPointF origin =
            documentLayout()->blockBoundingRect(block).topLeft() - block.layout()->boundingRect().topLeft();
        for (auto part = block.begin(); !part.atEnd(); ++part) {
            const QTextImageFormat image = part.fragment().charFormat().toImageFormat();
            const int position = part.fragment().position() - block.position();
            // Invalid as long as the block hasn't been laid out; its images are left out then.
            const QTextLine line = block.layout()->lineForTextPosition(position);
            if (!image.isValid() || !line.isValid())
                continue;
            const bool isRightToLeft = block.textDirection() == Qt::RightToLeft;
            // In text from right to left, the cursor before the image is at its right edge.
            const double left = line.cursorToX(position) - (isRightToLeft ? image.width() : 0);
            // Centred in the line: an image 20 high in a line of 40 starts 10 below the line's
            // top.
            const QPointF topLeft(left, line.y() + (line.height() - image.height()) / 2);
            // If several images have the same name, the last one's frame remains.
            frames.insert(image.name(), {origin + topLeft, QSizeF(image.width(), image.height())});
        }
    }
    return frames;
}

std::optional<double> WebDocument::topOf(const QString &anchorName) const
{
    for (QTextBlock block = begin(); block.isValid(); block = block.next()) {
        for (auto part = block.begin(); !part.atEnd(); ++part) {
            // The first match counts, and the result is the top of its whole paragraph, not of the
            // line with the anchor.
            if (part.fragment().charFormat().anchorNames().contains(anchorName))
                return documentLayout()->blockBoundingRect(block).top();
        }
    }
    return {};
}
