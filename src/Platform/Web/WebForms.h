#pragma once

#include "Platform/URLLoading/URLRequest.h"

#include <QMultiHash>
#include <QSize>

#include <vector>

class HtmlTokenizer;

// The plain forms of a page and what the user has entered. A <select> becomes a group of radio buttons.
class WebForms
{
public:
    struct Field
    {
        enum class Type { Hidden, Text, Email, Password, TextArea, Checkbox, Radio, Submit };

        Type type;
        size_t form;
        QString name, value, label, placeholder;
        bool isChecked = false;

        QSize size() const;
    };

    WebForms() = default;
    explicit WebForms(const QString &html);

    // The page with an image named placeholderName(index) in place of each visible field, which reserves its space.
    const QString &htmlWithPlaceholders() const { return html_; }
    static QString placeholderName(size_t index) { return "field:" + QString::number(index); }

    const std::vector<Field> &fields() const { return fields_; }
    void setValue(size_t index, const QString &value) { fields_[index].value = value; }
    // Toggles a checkbox, or selects a radio button within its group.
    void choose(size_t index);

    // What the user can enter, by the names of the fields: texts except passwords, and the chosen values. It fits the
    // page again after it has been reloaded.
    using Input = QMultiHash<QString, QString>;
    Input input() const;
    void setInput(const Input &input);

    // The request that submits the form of this field. A button sends its own value too.
    URLRequest submission(size_t index, const QUrl &page) const;

private:
    class Attributes;
    struct Form
    {
        QString action;
        bool isPost;
    };

    // Each returns what takes the element's place in the page.
    QString startForm(const Attributes &attributes);
    QString endForm();
    QString replaceElement(HtmlTokenizer &tokens);
    QString replaceSelect(const Attributes &attributes, QStringView options);
    QString addField(Field::Type type, const Attributes &attributes, const QString &value, const QString &label = {});
    QString add(const Field &field);

    QString html_;
    QHash<QString, QString> labelsById_; // with their markup
    std::vector<Form> forms_;
    std::vector<Field> fields_;
    bool isInsideForm_ = false; // while parsing
};
