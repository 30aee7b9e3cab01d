#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/TextInput/Editing/TextRange.h"

#include <vector>

// The text being edited, with its selection and undo history.
class EditedText
{
public:
    const AttributedString &text() const { return text_; }
    const QString &string() const { return text_.string(); }
    // Replaces the text and clears the undo history.
    void setText(const AttributedString &text);
    // Changes attributes only.
    void changeAttributes(const std::function<void(TextAttributes &)> &change);

    TextRange selection() const { return TextRange::between(anchor_, cursor_); }
    // The fixed end and the moving end of the selection.
    qsizetype anchor() const { return anchor_; }
    qsizetype cursor() const { return cursor_; }
    void select(qsizetype anchor, qsizetype cursor);

    // Leaves the cursor after the replacement.
    void replace(const TextRange &range, const AttributedString &replacement);
    bool undo();
    bool redo();

private:
    struct Step
    {
        qsizetype start;
        AttributedString removed, inserted;
        qsizetype anchor, cursor; // the selection before the step

        bool coalesce(const Step &next);
    };
    void put(qsizetype start, qsizetype length, const AttributedString &text);

    AttributedString text_;
    qsizetype anchor_ = 0, cursor_ = 0;
    std::vector<Step> done_, undone_;
    bool isWriting_ = false; // the last undo step can still be extended
};
