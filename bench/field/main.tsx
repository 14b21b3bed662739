/*
 * Starts a page that holds one controlled text field inside an open modal. Each letter goes
 * through onChangeText into state and comes back as the field's value, so typing costs one render
 * of this small tree.
 */
import { useState } from 'react';
import { AppRegistry, Modal, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';

/** A labelled field in a form above a page, of the framework's own parts, and nothing else. */
function Field() {
  const [text, setText] = useState('');
  return (
    <Modal transparent visible>
      <ScrollView>
        <View style={styles.line}>
          <Text style={styles.label}>公司名称</Text>
          <TextInput
            placeholder="请输入公司名称"
            placeholderTextColor="#666666"
            style={styles.field}
            value={text}
            onChangeText={setText}
          />
        </View>
      </ScrollView>
    </Modal>
  );
}

/**
 * minWidth 0 lets the input shrink to the space beside its label.
 */
const styles = StyleSheet.create({
  line: { height: 50, flexDirection: 'row', alignItems: 'center', gap: 12, width: 390, borderBottomWidth: 1 },
  label: { width: 100, fontSize: 16 },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', fontSize: 16 },
});

// Both calls need the same name, registration first.
AppRegistry.registerComponent('Field', () => Field);
AppRegistry.runApplication('Field', { rootTag: document.getElementById('root') });
