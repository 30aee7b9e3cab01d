#include "Platform/Text/UIFont.h"

#include "Platform/Text/FontBook.h"
#include "Platform/Text/UIContentSizeCategory.h"

namespace {

struct TextStyle
{
    double size; // at the default category, Large
    double smallestSize;
    UIFontWeight weight = UIFontWeight::Regular;
};

constexpr TextStyle textStyles[] = {
    {28, 25, UIFontWeight::Light},
    {22, 19},
    {20, 17},
    {17, 14, UIFontWeight::Semibold},
    {15, 12},
    {17, 14},
    {16, 13},
    {13, 12},
    {12, 11},
    {11, 11},
};

double sizeOf(UIFontTextStyle style, UIContentSizeCategory category)
{
    static constexpr double steps[] = {-3, -2, -1, 0, 2, 4, 6};
    static constexpr double accessibleBody[] = {28, 33, 40, 47, 53};
    const auto [size, smallestSize, weight] = textStyles[int(style)];
    const int accessible = int(category) - int(UIContentSizeCategory::AccessibilityMedium);
    if (accessible < 0)
        return std::max(size + steps[int(category)], smallestSize);
    return style == UIFontTextStyle::Body ? accessibleBody[accessible] : size + std::end(steps)[-1];
}

} // namespace

UIFont::UIFont() : UIFont(systemFont(17)) {}

UIFont::UIFont(const UIFontDescriptor &descriptor)
{
    static std::mutex mutex;
    static auto &fonts = *new QHash<UIFontDescriptor, const Font *>;
    std::lock_guard guard(mutex);
    const Font *&font = fonts[descriptor];
    if (!font) {
        const FontBook::Metrics metrics = FontBook::metrics(descriptor);
        const double size = descriptor.pointSize;
        font = new Font{descriptor,
                        metrics.ascender * size,
                        metrics.descender * size,
                        metrics.leading * size,
                        metrics.capHeight * size,
                        metrics.xHeight * size};
    }
    font_ = font;
}

UIFont UIFont::systemFont(double size, UIFontWeight weight)
{
    return UIFont({.family = FontBook::systemFamily(), .weight = weight, .pointSize = size});
}

UIFont UIFont::boldSystemFont(double size)
{
    return systemFont(size, UIFontWeight::Bold);
}

UIFont UIFont::italicSystemFont(double size)
{
    return UIFont({.family = FontBook::systemFamily(), .isItalic = true, .pointSize = size});
}

UIFont UIFont::preferredFont(UIFontTextStyle style)
{
    return systemFont(sizeOf(style, preferredContentSizeCategory()), textStyles[int(style)].weight);
}

std::optional<UIFont> UIFont::fontWithName(const QString &name, double size)
{
    std::optional<UIFontDescriptor> face = FontBook::find(name);
    if (!face)
        return std::nullopt;
    face->pointSize = size;
    return UIFont(*face);
}

bool UIFont::registerFile(const QString &path)
{
    return FontBook::add(path);
}

UIFont UIFont::withSize(double size) const
{
    UIFontDescriptor descriptor = font_->descriptor;
    descriptor.pointSize = size;
    return UIFont(descriptor);
}
