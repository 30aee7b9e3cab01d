/*
 * Creates fonts as shared, immutable records that are interned by descriptor and size rule, so
 * equal fonts have equal pointers. A font with a rule stores its usual size and looks up a second,
 * fixed record for the current text size whenever a metric or size is read. Text styles are such
 * fonts, each with its own rule built from a table.
 */
#include "Platform/Text/UIFont.h"

#include "Platform/Text/FontBook.h"

namespace {

struct TextStyle
{
    double size; // at the default category, Large
    double smallestSize;
    UIFontWeight weight = UIFontWeight::Regular;
};

// Rows follow the order of UIFontTextStyle, which is used as the index.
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

// The style is a template argument because a SizeRule is a plain function pointer and can't carry
// data.
template <int style>
double sizeOfStyle(double size, UIContentSizeCategory category)
{
    static constexpr double steps[] = {-3, -2, -1, 0, 2, 4, 6};
    static constexpr double accessibleBody[] = {28, 33, 40, 47, 53};
    const int accessible = int(category) - int(UIContentSizeCategory::AccessibilityMedium);
    // Caption2 at ExtraSmall gives 11 - 3 = 8, which its smallest size raises to 11.
    if (accessible < 0)
        return std::max(size + steps[int(category)], textStyles[style].smallestSize);
    // Only Body grows on through the accessibility sizes, such as 33 at AccessibilityLarge. The
    // other styles stay at the last normal step: Title1 is 28 + 6 = 34 in all five.
    return style == int(UIFontTextStyle::Body) ? accessibleBody[accessible] : size + std::end(steps)[-1];
}

template <int... styles>
constexpr auto rulesOf(std::integer_sequence<int, styles...>)
{
    return std::array{&sizeOfStyle<styles>...};
}

} // namespace

UIFont::UIFont() : UIFont(systemFont(17)) {}

UIFont::UIFont(const UIFontDescriptor &descriptor) : font_(interned(descriptor, nullptr)) {}

const UIFont::Font *UIFont::interned(const UIFontDescriptor &descriptor, SizeRule rule)
{
    static std::mutex mutex;
    // Allocated and never deleted, so fonts stay usable while static objects are destroyed.
    static auto &fonts = *new QHash<std::pair<UIFontDescriptor, quintptr>, const Font *>;
    std::lock_guard guard(mutex);
    // The reference into the hash holds only until the next insertion, so it is filled and read
    // under the lock.
    const Font *&font = fonts[{descriptor, quintptr(rule)}];
    if (!font) {
        const FontBook::Metrics metrics = FontBook::metrics(descriptor);
        const double size = descriptor.pointSize;
        font = new Font{descriptor,
                        metrics.ascender * size,
                        metrics.descender * size,
                        metrics.leading * size,
                        metrics.capHeight * size,
                        metrics.xHeight * size,
                        rule ? std::make_unique<Sizes>(rule) : nullptr};
    }
    return font;
}

// Needs a font with sizes; current() checks that. Two threads may both find the slot empty, but
// interned() gives them the same pointer, so the second store changes nothing.
const UIFont::Font &UIFont::scaled() const
{
    const UIContentSizeCategory textSize = preferredContentSizeCategory();
    std::atomic<const Font *> &known = font_->sizes->fonts[size_t(textSize)];
    const Font *font = known;
    if (!font) {
        UIFontDescriptor descriptor = font_->descriptor;
        descriptor.pointSize = font_->sizes->rule(descriptor.pointSize, textSize);
        // Without a rule, or the result would be scaled again when it is read.
        known = font = interned(descriptor, nullptr);
    }
    return *font;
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
    static constexpr auto rules = rulesOf(std::make_integer_sequence<int, std::size(textStyles)>());
    const auto [size, smallestSize, weight] = textStyles[int(style)];
    return scaledFont({.family = FontBook::systemFamily(), .weight = weight, .pointSize = size}, rules[size_t(style)]);
}

UIFont UIFont::scaledFont(const UIFontDescriptor &usual, SizeRule rule)
{
    return UIFont(interned(usual, rule));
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

UIFont UIFont::withFace(UIFontDescriptor face) const
{
    // Takes the usual size, not the current one, because the rule is applied to it later.
    face.pointSize = font_->descriptor.pointSize;
    return UIFont(interned(face, font_->sizes ? font_->sizes->rule : nullptr));
}
