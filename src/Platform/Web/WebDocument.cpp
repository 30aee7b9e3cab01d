#include "Platform/Web/WebDocument.h"

#include "Platform/Storage/ImageDecoding.h"
#include "Platform/Text/FontBook.h"
#include "Platform/Views/UIApplication.h"

#include <QAbstractTextDocumentLayout>
#include <QImage>
#include <QTextBlock>

WebDocument::WebDocument(std::function<void()> changed) : changed_(std::move(changed))
{
    constexpr int size = 16;
    QFont font = FontBook::qtFont(UIFont::systemFont(size)); // with the ideographs of the current language
    font.setPixelSize(size);
    setDefaultFont(font);
    setDocumentMargin(16);
    setDefaultStyleSheet(
        QString("a { color: %1; text-decoration: none }").arg(UIApplication::shared().defaultTintColor().name()));
    QTextOption option = defaultTextOption();
    option.setWrapMode(QTextOption::WrapAtWordBoundaryOrAnywhere);
    setDefaultTextOption(option);
}

WebDocument::~WebDocument()
{
    stopLoading();
}

void WebDocument::stopLoading()
{
    for (const auto &task : std::exchange(tasks_, {})) {
        if (task->state() != URLSessionTask::State::Completed)
            resources_.remove(task->originalRequest().url); // retry on the next request
        task->cancel();
    }
    finishedTasks_ = 0;
}

void WebDocument::show(const QString &html, const QUrl &address)
{
    stopLoading();
    html_ = html;
    address_ = address;
    setHtml(html);
    loadImages();
}

// Qt requests an image whose size is given only when it paints it, which would be after the page has loaded.
void WebDocument::loadImages()
{
    for (QTextBlock block = begin(); block.isValid(); block = block.next()) {
        for (auto part = block.begin(); !part.atEnd(); ++part) {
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
    if (const auto known = resources_.constFind(address); known != resources_.constEnd())
        return *known;
    if (address.scheme() == "data" && type == ImageResource) {
        const QByteArray base64 = address.path().section(',', 1).toLatin1();
        return resources_[address] = decodedImage(QByteArray::fromBase64(base64));
    }
    resources_.insert(address, placeholderResource(type));
    if (address.scheme() == "https" || address.scheme() == "http") {
        tasks_.push_back(session_.dataTask({.url = address}));
        tasks_.back()->resume(DispatchQueue::main(),
                              guarded(this, [this, type, address](const URLSessionTask::Outcome &outcome) {
                                  ++finishedTasks_;
                                  if (!outcome.error && outcome.response.status < 400)
                                      received(type, address, outcome.body);
                                  changed_();
                              }));
    }
    return resources_.value(address);
}

void WebDocument::received(int type, const QUrl &address, const QByteArray &data)
{
    if (type == StyleSheetResource) {
        resources_[address] = QString::fromUtf8(data);
    } else {
        QImage image = decodedImage(data);
        if (image.isNull())
            return;
        // Limit images to the page width.
        const double maxWidth = textWidth() - 2 * documentMargin();
        if (maxWidth > 0 && image.width() > maxWidth)
            image.setDevicePixelRatio(image.width() / maxWidth);
        resources_[address] = image;
    }
    setHtml(html_);
}

QHash<QString, QRectF> WebDocument::imageFrames() const
{
    QHash<QString, QRectF> frames;
    for (QTextBlock block = begin(); block.isValid(); block = block.next()) {
        const QPointF origin =
            documentLayout()->blockBoundingRect(block).topLeft() - block.layout()->boundingRect().topLeft();
        for (auto part = block.begin(); !part.atEnd(); ++part) {
            const QTextImageFormat image = part.fragment().charFormat().toImageFormat();
            const int position = part.fragment().position() - block.position();
            const QTextLine line = block.layout()->lineForTextPosition(position);
            if (!image.isValid() || !line.isValid())
                continue;
            const bool isRightToLeft = block.textDirection() == Qt::RightToLeft;
            const double left = line.cursorToX(position) - (isRightToLeft ? image.width() : 0);
            const QPointF topLeft(left, line.y() + (line.height() - image.height()) / 2);
            frames.insert(image.name(), {origin + topLeft, QSizeF(image.width(), image.height())});
        }
    }
    return frames;
}

std::optional<double> WebDocument::topOf(const QString &anchorName) const
{
    for (QTextBlock block = begin(); block.isValid(); block = block.next()) {
        for (auto part = block.begin(); !part.atEnd(); ++part) {
            if (part.fragment().charFormat().anchorNames().contains(anchorName))
                return documentLayout()->blockBoundingRect(block).top();
        }
    }
    return {};
}
